/*
 * Pays for a preview with money or out of the bags. AddMaterial chooses the way: a price goes to
 * Buy, which completes the preview in one step, while materials go through Deliver, at most one
 * unit for each requirement in a call. Nothing is paid while the arms carry something.
 */
#include "framework/Building/InventoryMaterialsHandler.h"

#include "engine/scene/SceneObject.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/FreeBuildablePreview.h"
#include "framework/Inventory/Crafting/CraftRequirement.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/_Core/IPlayerProfile.h"

namespace Trekmont::BuildingSystem {

namespace {
void TellWhyNot(const Engine::Wording& hindrance) {
    UISystem::MessageDisplayerUI::PushMessageByStringMessage(hindrance, true);
}
}  // namespace

void InventoryMaterialsHandler::AddMaterial(BuildablePreview* preview) {
    const auto* arms = GetModule<IObjectCarryController>();
    if (!preview || (arms && arms->CarriedObjectsCount() > 0)) return;
    const auto& profile = IPlayerProfile::Current;
    // Without a profile the permission counts as missing, and the call ends without a message.
    if (preview->buildable && preview->buildable->isDogCage && !(profile && profile->MayKeepPets())) return;
    if (preview->IsRequirementMoney()) return Buy(*preview);
    if (!preview->CanAddBuildMaterials()) return TellWhyNot({"VelmoraGeneralTable", "InTheWay"});
    const InventorySystem::ItemInfo* missing = nullptr;
    bool delivered = false;
    for (const auto& requirement : preview->GetAllBuildRequirements()) {
        if (Deliver(*preview, requirement)) delivered = true;
        else if (!requirement.IsCompleted() && !missing) missing = ItemOf(requirement);
    }
    // One delivery is enough to keep quiet. If wood and stone are needed and the bags hold only
    // wood, wood goes in without a word; stone is named once a call delivers nothing.
    if (!delivered && missing) TellWhyNot({"General1", "Missing", {missing->DisplayName()}});
}

void InventoryMaterialsHandler::Buy(BuildablePreview& preview) {
    const auto& profile = IPlayerProfile::Current;
    if (!profile || !profile->TryPay(preview.buildable->buyPrice)) return;
    // Cleared only after the payment went through, so a refused one leaves the price standing.
    preview.buildable->buyPrice = 0;
    preview.CompleteBuildingNew();
    // Removes the preview from the finished piece; the object itself stays.
    if (auto* own = preview.buildable->Owner().Get<FreeBuildablePreview>()) own->Destroy();
}

const InventorySystem::ItemInfo* InventoryMaterialsHandler::ItemOf(const BuildRequirement& requirement) {
    const auto* material = BuildMaterialsDatabase::GetBuildingMaterialById(requirement.BuildingMaterialId());
    return material ? ItemDatabase::GetItemById(material->m_Item) : nullptr;
}

bool InventoryMaterialsHandler::Deliver(BuildablePreview& preview, const BuildRequirement& requirement) const {
    const auto* material = BuildMaterialsDatabase::GetBuildingMaterialById(requirement.BuildingMaterialId());
    auto* bags = Character()->Inventory();
    if (requirement.IsCompleted() || !material || !bags) return false;
    const InventorySystem::CraftRequirementList one{{material->m_Item, 1}};
    // The unit leaves the bags only after the preview has accepted it. Taken earlier, it would be
    // lost whenever the preview refuses.
    if (!bags->HasMaterials(one) || !preview.TryAddBuildingMaterial(*material)) return false;
    bags->TakeMaterials(one);
    return true;
}

}  // namespace Trekmont::BuildingSystem
