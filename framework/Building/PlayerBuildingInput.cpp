/*
 * Keeps building, the wielded item and carried objects from competing for the player's hands. When
 * building starts, or an item is equipped during it, a sequence puts the item away; when building
 * ends, the belt is refreshed unless an open book or a carried object has the hands. AddMaterial
 * is a path of its own that acts on the structure in view.
 */
#include "framework/Building/PlayerBuildingInput.h"

#include "framework/Building/BuildablePreview.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/IInventoryMaterialsHandler.h"
#include "framework/Building/IStructureDetector.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/Wieldables/IWieldablesController.h"

namespace Trekmont::InputSystem {

void PlayerBuildingInput::OnInitialized() {
    m_BuildingController = GetModule<IBuildingController>();
    m_Hands = GetModule<IWieldablesController>();
    m_BuildingController->onBuildingStart.Add(this, [this] { StartSequence(EmptyHands()); });
    m_Hands->onWieldableEquipped.Add(this, &PlayerBuildingInput::OnWieldableEquipped);
    auto* book = GetModule<IWieldableSurvivalBookHandler>();
    if (book) book->onInspectionStarted.Add(this, [this] { m_BuildingController->EndBuilding(); });
    auto* arms = GetModule<IObjectCarryController>();
    if (arms) {
        arms->onCarriedCountChanged.Add(this, [this](int count) {
            if (count > 0 && m_BuildingController->CurrentPlaceable()) m_BuildingController->EndBuilding();
        });
    }
    if (auto* belt = GetModule<IWieldableSelectionHandler>()) {
        // Whatever ended the building may itself need the hands: taking up an object and opening
        // the book both lead here.
        m_BuildingController->onBuildingEnd.Add(this, [belt, book, arms] {
            const bool carries = arms && arms->CarriedObjectsCount() > 0;
            if (!carries && (!book || !book->InspectionActive())) belt->Refresh();
        });
    }
}

// A null wieldable is ignored, so EmptyHands, which equips null, can't start itself again through
// this event.
void PlayerBuildingInput::OnWieldableEquipped(WieldableSystem::IWieldable* wieldable) {
    if (wieldable && m_BuildingController->CurrentPlaceable()) StartSequence(EmptyHands());
}

Engine::Sequence PlayerBuildingInput::EmptyHands() {
    constexpr float Quickly = 1.5f;
    co_await Engine::While([this] { return m_Hands->IsEquipping(); });
    // Building can end during the wait, so the placeable is looked up again.
    if (m_BuildingController->CurrentPlaceable()) m_Hands->TryEquipWieldable(nullptr, Quickly);
}

void PlayerBuildingInput::AddMaterial() const {
    auto* site = Module<IStructureDetector>().StructureInView();
    auto* arms = GetModule<IObjectCarryController>();
    const int carried = arms ? arms->CarriedObjectsCount() : 0;
    if (carried == 0) return Module<IInventoryMaterialsHandler>().AddMaterial(site);
    arms->UseCarriedObject();
    // The count tells whether the object was used: from 3 to 2 ends here, while 3 that stays 3
    // goes on to a message.
    if (!site || arms->CarriedObjectsCount() < carried) return;
    const char* hindrance = site->CanAddBuildMaterials() ? "SomethingInHands" : "InTheWay";
    UISystem::MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", hindrance}, true);
}

}  // namespace Trekmont::InputSystem
