import alarmGlif from '@material-symbols/svg-400/outlined/alarm.svg?raw'
import badgeGlif from '@material-symbols/svg-400/outlined/badge.svg?raw'
import barcodeReaderGlif from '@material-symbols/svg-400/outlined/barcode_reader.svg?raw'
import callGlif from '@material-symbols/svg-400/outlined/call.svg?raw'
import chatGlif from '@material-symbols/svg-400/outlined/chat.svg?raw'
import contactsGlif from '@material-symbols/svg-400/outlined/contacts.svg?raw'
import eventRepeatGlif from '@material-symbols/svg-400/outlined/event_repeat.svg?raw'
import factCheckGlif from '@material-symbols/svg-400/outlined/fact_check.svg?raw'
import flashlightOffGlif from '@material-symbols/svg-400/outlined/flashlight_off.svg?raw'
import flashlightOnGlif from '@material-symbols/svg-400/outlined/flashlight_on.svg?raw'
import inventory2Glif from '@material-symbols/svg-400/outlined/inventory_2.svg?raw'
import iosShareGlif from '@material-symbols/svg-400/outlined/ios_share.svg?raw'
import logoutGlif from '@material-symbols/svg-400/outlined/logout.svg?raw'
import paymentsGlif from '@material-symbols/svg-400/outlined/payments.svg?raw'
import photoCameraGlif from '@material-symbols/svg-400/outlined/photo_camera.svg?raw'
import photoLibraryGlif from '@material-symbols/svg-400/outlined/photo_library.svg?raw'
import qrCodeScannerGlif from '@material-symbols/svg-400/outlined/qr_code_scanner.svg?raw'
import receiptGlif from '@material-symbols/svg-400/outlined/receipt.svg?raw'
import receiptLongGlif from '@material-symbols/svg-400/outlined/receipt_long.svg?raw'
import requestQuoteGlif from '@material-symbols/svg-400/outlined/request_quote.svg?raw'
import shoppingBagGlif from '@material-symbols/svg-400/outlined/shopping_bag.svg?raw'
import shoppingCartGlif from '@material-symbols/svg-400/outlined/shopping_cart.svg?raw'
import straightenGlif from '@material-symbols/svg-400/outlined/straighten.svg?raw'
import addSvg from './ikonlar/add.svg?raw'
import approveSvg from './ikonlar/approve.svg?raw'
import attachmentsSvg from './ikonlar/attachments.svg?raw'
import calendarSvg from './ikonlar/calendar.svg?raw'
import clearFiltersSvg from './ikonlar/clear-filters.svg?raw'
import closeSvg from './ikonlar/close.svg?raw'
import customerSvg from './ikonlar/customer.svg?raw'
import deleteSvg from './ikonlar/delete.svg?raw'
import editSvg from './ikonlar/edit.svg?raw'
import exportSvg from './ikonlar/export.svg?raw'
import filesSvg from './ikonlar/files.svg?raw'
import filterSvg from './ikonlar/filter.svg?raw'
import goDetailSvg from './ikonlar/go-detail.svg?raw'
import homeSvg from './ikonlar/home.svg?raw'
import labelPrintSvg from './ikonlar/label-print.svg?raw'
import listSvg from './ikonlar/list.svg?raw'
import mailSvg from './ikonlar/mail.svg?raw'
import moneySvg from './ikonlar/money.svg?raw'
import moreVerticalSvg from './ikonlar/more-vertical.svg?raw'
import paymentSvg from './ikonlar/payment.svg?raw'
import pendingSvg from './ikonlar/pending.svg?raw'
import receiptPrintSvg from './ikonlar/receipt-print.svg?raw'
import saveSvg from './ikonlar/save.svg?raw'
import searchSvg from './ikonlar/search.svg?raw'
import { ilkIkonlar } from './ilk_ikonlar.ts'
import type { NorvaIkonu } from './norva_icon.tsx'

/** The icons of the shared library: our own drawings, and ready glyphs where we have none. */
export const AppIcons = {
  ...ilkIkonlar,
  add: { svg: addSvg },
  save: { svg: saveSvg },
  check: { svg: approveSvg },
  close: { svg: closeSvg },
  cancel: { svg: closeSvg },
  delete: { svg: deleteSvg },
  edit: { svg: editSvg },
  view: { svg: goDetailSvg },
  search: { svg: searchSvg },
  filter: { svg: filterSvg },
  clearFilters: { svg: clearFiltersSvg },
  more: { svg: moreVerticalSvg },
  payment: { svg: paymentSvg },
  calendar: { svg: calendarSvg },
  files: { svg: filesSvg },
  attachments: { svg: attachmentsSvg },
  mail: { svg: mailSvg },
  upload: { svg: exportSvg },
  list: { svg: listSvg },
  labelPrint: { svg: labelPrintSvg },
  receiptPrint: { svg: receiptPrintSvg },
  logout: { svg: logoutGlif },
  camera: { svg: photoCameraGlif },
  gallery: { svg: photoLibraryGlif },
  telefon: { svg: callGlif },
  qrCode: { svg: qrCodeScannerGlif },
  paylas: { svg: iosShareGlif },
  barcode: { svg: barcodeReaderGlif },
  torchOn: { svg: flashlightOnGlif },
  torchOff: { svg: flashlightOffGlif },
  anaSayfa: { svg: homeSvg },
  satis: { svg: shoppingCartGlif },
  alim: { svg: shoppingBagGlif },
  tahsilat: { svg: paymentSvg },
  tediye: { svg: paymentsGlif },
  ticari: { svg: receiptLongGlif },
  kart: { svg: contactsGlif },
  alacaklar: { svg: requestQuoteGlif },
  stok: { svg: inventory2Glif },
  stokFisi: { svg: factCheckGlif },
  makbuz: { svg: receiptGlif },
  musteri: { svg: customerSvg },
  kisi: { svg: customerSvg },
  belge: { svg: filesSvg },
  hareket: { svg: listSvg },
  tarih: { svg: calendarSvg },
  kasa: { svg: moneySvg },
  kimlikNo: { svg: badgeGlif },
  periyot: { svg: eventRepeatGlif },
  birim: { svg: straightenGlif },
  pasifeAl: { svg: pendingSvg },
  aktifeAl: { svg: approveSvg },
  hatirlatici: { svg: alarmGlif },
  whatsApp: { svg: chatGlif },
} satisfies Record<string, NorvaIkonu>
