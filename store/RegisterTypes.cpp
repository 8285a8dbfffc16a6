/*
 * Ties a fixed text name to each listed class, through ComponentType for the parts of scene
 * objects and through RecordType for plain saved data. The template argument picks the class and
 * the string stands for it, so the two can differ and change separately. RegisterTypes keeps no
 * state of its own: it is one flat run of calls whose effect lies in the engine.
 */
#include "store/RegisterTypes.h"

#include "engine/scene/ComponentType.h"
#include "engine/storage/Record.h"
#include "store/Game/Billboard/BillboardController.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/StandPlaceable.h"
#include "store/Game/Buildable/WallPlaceable.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Cargo/TruckOrdersHolder.h"
#include "store/Game/Carryable/FurnitureCarryable.h"
#include "store/Game/Customer/CustomerMemory.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/RandomCustomerGenerator.h"
#include "store/Game/Music/Speaker.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/Cashier/PlaceableCashier.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/Opener/BoxOpenable.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Game/Opener/PackFurniture.h"
#include "store/Game/PaintingSystem/PaintRollerCarryable.h"
#include "store/Game/PaintingSystem/PaintableArea.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/SignController.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Game/Products/HeldGoods.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/Game/ShelfStorage/ShelfStorage.h"
#include "store/Game/StuckTeleport/SaveableItemSpawner.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Tutorial/TutorialController.h"
#include "store/Tutorial/TutorialSaveListHolder.h"

namespace Velmora {

using Engine::ComponentType;
using Engine::RecordType;

// When a class is renamed or moved in the code, change the template argument and leave the string,
// because existing saves know the class by the old name. Two classes must not share a string,
// since the name could then no longer tell which of them is meant.
void RegisterTypes() {
    // The name has no Velmora.Game prefix. Adding one for the sake of uniformity would make it a
    // different name.
    RecordType::Register<Game::PrinterItemStorageData>("PrinterItemStorageData");
    ComponentType::Register<Game::BuildableController>("Velmora.Game.Buildable.BuildableController");
    // An entry covers just the class in its angle brackets, so the plain Placeable needs its own
    // beside the stand and wall kinds.
    ComponentType::Register<Game::Placeable>("Velmora.Game.Buildable.Placeable");
    ComponentType::Register<Game::StandPlaceable>("Velmora.Game.Buildable.StandPlaceable");
    ComponentType::Register<Game::WallPlaceable>("Velmora.Game.Buildable.WallPlaceable");
    ComponentType::Register<Game::CanBePutStandPlaceable>("Velmora.Game.Buildable.CanBePutStandPlaceable");
    ComponentType::Register<Game::Speaker>("Velmora.Game.Music.Speaker");
    // The string says Buildable although the header lies under Office/Cashier. Names need not
    // follow the folders, so moving a header is no reason to change one.
    ComponentType::Register<Game::PlaceableCashier>("Velmora.Game.Buildable.PlaceableCashier");
    ComponentType::Register<Game::CashierController>("Velmora.Game.Office.Cashier.CashierController");
    ComponentType::Register<Game::Managers::WorkersManager>("Velmora.Game.Managers.WorkersManager");
    ComponentType::Register<Game::Carryable>("Velmora.Game.Carry.Carryable");
    ComponentType::Register<Game::FurnitureCarryable>("Velmora.Game.Carry.FurnitureCarryable");
    // This class and the next two are named under Carry, while their headers are in the Opener
    // folder. To find the code behind a name, go by the template argument.
    ComponentType::Register<Game::BoxOpenable>("Velmora.Game.Carry.BoxOpenable");
    ComponentType::Register<Game::CardboardOpener>("Velmora.Game.Carry.CardboardOpener");
    ComponentType::Register<Game::PackFurniture>("Velmora.Game.Carry.PackFurniture");
    ComponentType::Register<Game::PaintRollerCarryable>("Velmora.Game.PaintingSystem.PaintRollerCarryable");
    ComponentType::Register<Game::PaintableArea>("Velmora.Game.PaintingSystem.PaintableArea");
    ComponentType::Register<Game::OfficeSignCustomizeController>("Velmora.Game.OfficeSignCustomizeController");
    // This name and the next three are bare, without a namespace, and must stay so to match.
    ComponentType::Register<Game::BillboardController>("BillboardController");
    ComponentType::Register<Game::ProductsInfo>("ProductsInfo");
    ComponentType::Register<Game::ShelfStorage>("ShelfStorage");
    ComponentType::Register<Game::SaveableItemSpawner>("SaveableItemSpawner");
    ComponentType::Register<Game::SignController>("Velmora.Game.SignController");
    ComponentType::Register<Game::HeldGoods>("Velmora.Game.HeldGoods");
    ComponentType::Register<Game::CustomerShop>("Velmora.Game.CustomerShop");
    // No include is named after CustomerHands, so it comes in through another header. An include
    // that seems to have no use here may therefore still be needed.
    ComponentType::Register<Game::CustomerHands>("Velmora.Game.CustomerHands");
    ComponentType::Register<Game::RandomCustomerGenerator>("Velmora.Game.RandomCustomerGenerator");
    // A record among components: the neighbouring lines share a subject, not a kind, so choose the
    // Register call by the class itself.
    RecordType::Register<Game::CustomerMemory>("Velmora.Game.CustomerMemory");
    ComponentType::Register<Game::PlaceableInteractInfo>("PlaceableInteractInfo");
    ComponentType::Register<Game::Cargo::TruckManager>("Velmora.Game.Cargo.TruckManager");
    ComponentType::Register<Game::Cargo::ProductCargoBox>("Velmora.Game.Cargo.ProductCargoBox");
    ComponentType::Register<Game::OfficeUpgrade>("Velmora.Game.OfficeUpgrade");
    ComponentType::Register<Game::VelmoraController>("Velmora.Game.VelmoraController");
    ComponentType::Register<Game::RentInvoices::RentInvoicesManager>("Velmora.Game.RentInvoices.RentInvoicesManager");
    ComponentType::Register<Game::Tutorial::TutorialController>("Velmora.Game.Tutorial.TutorialController");
    ComponentType::Register<Game::ProductPaint::ProductPaintsManager>("Velmora.Game.ProductPaint.ProductPaintsManager");
    // A holder and its entries are named separately. Registering ProductDesignSlotsHolder doesn't
    // name ProductDesignSlotData, which has its own line below.
    RecordType::Register<Game::ProductPaint::ProductDesignSlotsHolder>(
        "Velmora.Game.ProductPaint.ProductDesignSlotsHolder");
    RecordType::Register<Game::ProductPaint::ProductDesignSlotData>("Velmora.Game.ProductPaint.ProductDesignSlotData");
    RecordType::Register<Game::ProductPaint::PaintedProductDatasHolder>(
        "Velmora.Game.ProductPaint.PaintedProductDatasHolder");
    // This and the next two are separate paint records with separate names, so that each name
    // leads to one class.
    RecordType::Register<Game::ProductPaint::PaintSaveData>("Velmora.Game.ProductPaint.PaintSaveData");
    RecordType::Register<Game::ProductPaint::ShoppingBagPaintSaveData>(
        "Velmora.Game.ProductPaint.ShoppingBagPaintSaveData");
    RecordType::Register<Game::ProductPaint::WorkerPaintSaveData>("Velmora.Game.ProductPaint.WorkerPaintSaveData");
    RecordType::Register<Game::ProductPaint::ImportedStickersData>("Velmora.Game.ProductPaint.ImportedStickersData");
    RecordType::Register<Game::VelmoraReports>("Velmora.Game.VelmoraReports");
    // The same feature has a line under both kinds: RentInvoicesManager above as a component, and
    // its payments here as a record.
    RecordType::Register<Game::RentInvoices::PaymentsData>("Velmora.Game.RentInvoices.PaymentsData");
    RecordType::Register<Game::Tutorial::TutorialSaveListHolder>("Velmora.Game.Tutorial.TutorialSaveListHolder");
    RecordType::Register<Game::Tutorial::TutorialData>("Velmora.Game.Tutorial.TutorialData");
    RecordType::Register<Game::Managers::WorkerSaveData>("Velmora.Game.Managers.WorkerSaveData");
    RecordType::Register<Game::Managers::WorkerSaveDataHolder>("Velmora.Game.Managers.WorkerSaveDataHolder");
    RecordType::Register<Game::Cargo::TruckOrdersHolder>("Velmora.Game.Cargo.TruckOrdersHolder");
    // Records such as ProductSaveData and Skill have no line here. Their holders declare lists of
    // exactly that class, so the field itself already tells which class its entries are.
    RecordType::Register<Game::PlayerDatabase>("Velmora.Game.PlayerDatabase");
}

}  // namespace Velmora
