/*
 * Dresses the office with items from the catalogue and shapes the lettering of its sign. Once the
 * player's data is loaded, Load shows the chosen item of each kind that has items, and then sets
 * the sign from the saved design. Later changes to the sign arrive as events while the component
 * is enabled, and alter only what is seen. SaveTabela is what stores them, so ResetTabela can
 * bring back the last saved sign.
 */
#include "legacy/Game/Office/OfficeController.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Placeables/Door.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Office/OfficeDesignKind.h"
#include "legacy/Game/Office/OfficeOutsideGround.h"
#include "legacy/Game/Office/OfficeSign.h"
#include "legacy/Game/Office/OutSideFurniturePrefabParent.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {
namespace {

const OfficeDesignSettings& Catalogue() { return GameSettings::Instance->officeDesignSettings; }

const OfficeDesignItem& At(const OfficeDesignSettings::Items& items, int index) {
    return items.at(static_cast<std::size_t>(index));
}

}  // namespace

void OfficeController::OnWake() {
    // While one is set, another that wakes doesn't replace it.
    if (!Instance) Instance = this;
}

void OfficeController::OnEnable() {
    WhileEnabled(Velmora::EventManager::OnPlayerDatabaseLoad, this, &OfficeController::Load);
    WhileEnabled(tabelaNameValueOnUpdate, this, &OfficeController::UpdateTabelaText);
    WhileEnabled(tabelaColorValueOnUpdate, this, &OfficeController::UpdateTabelaColor);
    WhileEnabled(tabelaTextSpaceValueOnUpdate, this, &OfficeController::UpdateTabelaTextSpace);
    WhileEnabled(tabelaTextSizeValueOnUpdate, this, &OfficeController::UpdateTabelaTextSize);
    WhileEnabled(tabelaBuyButtonOnClick, this, &OfficeController::SaveTabela);
}

void OfficeController::Load() {
    UpdateOfficeDesign();
    ResetTabela();
}

void OfficeController::UpdateOfficeDesign() {
    for (const auto* kind : OfficeDesignKind::All)
        if (!kind->Items().empty()) kind->Show(*this, kind->Chosen());
}

void OfficeController::ResetTabela() {
    const auto& design = Velmora::Game::PlayerDatabase::Instance()->officeDesignData;
    UpdateTabelaColor(design.tabelaColor);
    UpdateTabelaTextSpace(design.tabelaTextSpaceValue);
    UpdateTabelaTextSize(design.tabelatextFontSize);
    UpdateTabelaText(design.tabelaNameData);
}

// --- materials --------------------------------------------------------------------------------------------------

void OfficeController::Paint(std::size_t slot, const OfficeDesignItem& item) {
    // A copy of the whole list is changed in one slot and set again, so the other surfaces keep
    // their materials. A slot that the mesh doesn't have throws.
    auto officeMats = officeMesh->SharedMaterials();
    officeMats.at(slot) = item.material;
    officeMesh->SetSharedMaterials(std::move(officeMats));
}

void OfficeController::UpdateOutsideWall(int index) { Paint(0, At(Catalogue().outsideWallTextureItem, index)); }
void OfficeController::UpdateInsideWall(int index) { Paint(1, At(Catalogue().insideWallTextureItem, index)); }
void OfficeController::UpdateInsideGround(int index) { Paint(2, At(Catalogue().insideGroundTextureItem, index)); }

void OfficeController::UpdateOutsideGround(int index) {
    const auto& material = At(Catalogue().outsideGroundTextureItem, index).material;
    // The list also holds the grounds that came with furniture sets, so they change along with the
    // office's own.
    for (const auto& ground : outsideGroundMeshes) ground->SetSharedMaterial(material);
}

// --- furniture --------------------------------------------------------------------------------------------------

bool OfficeController::ShowSet(Sets& sets, const std::vector<OfficeDesignItem>& items, int index) {
    // One slot for each item, empty until that item is first shown. With three items, the first
    // call for index 1 makes the set and returns true; a later one only switches it on again and
    // returns false.
    sets.resize(items.size());
    for (const auto& set : sets) {
        if (set) set->SetActive(false);
    }
    auto& shown = sets.at(static_cast<std::size_t>(index));
    const bool isNew = !shown;
    if (isNew) shown = At(items, index).prefab->Make(&Owner());
    else shown->SetActive(true);
    return isNew;
}

void OfficeController::UpdateInsideFurnuriteItems(int index) {
    ShowSet(spawnedinsideFurnitureItems, Catalogue().insideFurnuriteItems, index);
}

void OfficeController::UpdateOutSideFurnuriteItems(int index) {
    const bool isNew = ShowSet(spawnedOutsideFurnitureItems, Catalogue().outsideFurnuriteItems, index);
    const auto& set = *spawnedOutsideFurnitureItems.at(static_cast<std::size_t>(index));
    // Only once for each set, or its grounds would be listed twice. They take the materials of the
    // first known ground, to match a choice made before the set existed, and join the list so that
    // later choices reach them. If the list is empty, the first ground keeps its own materials and
    // the next ones copy it.
    if (isNew) {
        for (const auto* ground : set.GetAllInChildren<OfficeOutsideGround>()) {
            auto* surface = ground->Owner().Get<Engine::MeshRenderer>();
            if (!surface) continue;
            if (!outsideGroundMeshes.empty())
                surface->SetSharedMaterials(outsideGroundMeshes.front()->SharedMaterials());
            outsideGroundMeshes.emplace_back(surface);
        }
    }
    // The door of an office stands open.
    set.Get<OutSideFurniturePrefabParent>()->door->Owner().SetLocalEuler({0, -90, 0});
}

// --- the sign ---------------------------------------------------------------------------------------------------

void OfficeController::UpdateModel(int index) { officeSignsParent->UpdateSign(index); }

void OfficeController::UpdateTabelaText(std::string text) {
    tabelaText->SetText(text);
    // Text, spacing and size each change the width, so each of them fits the sign again.
    FitSign();
}

void OfficeController::UpdateTabelaColor(Engine::Colour colour) {
    constexpr float Shade = 0.6f;
    auto& slots = tabelaText->Owner().Get<Engine::MeshRenderer>()->OwnMaterial().slots;
    slots[Engine::Material::Main] = colour;
    // The same colour at 60 percent: a red of 0.5 becomes 0.3, and alpha stays.
    slots[Engine::Material::Second] = {colour.r * Shade, colour.g * Shade, colour.b * Shade, colour.a};
}

void OfficeController::UpdateTabelaTextSpace(float sliderValue) {
    // A slider at 0 gives the normal spacing of 1; at 5, with a multiplier of 0.1, it gives 1.5.
    tabelaText->SetSpacing(1 + characterSpaceMultiplier * sliderValue);
    FitSign();
}

void OfficeController::UpdateTabelaTextSize(float sliderValue) {
    // The value is added to the starting size, so what is saved as `tabelatextFontSize` is this
    // difference and not a full size.
    tabelaText->SetFontSize(tabelaStartTextFontSize + sliderValue);
    FitSign();
}

void OfficeController::SaveTabela(std::string text, float spaceValue, Engine::Colour color, float textSize) {
    auto& design = Velmora::Game::PlayerDatabase::Instance()->officeDesignData;
    design.tabelaNameData = std::move(text);
    design.tabelaTextSpaceValue = spaceValue;
    design.tabelatextFontSize = textSize;
    design.tabelaColor = color;
}

/// Keeps the letters on the board, and centred.
void OfficeController::FitSign() {
    constexpr float Capital = 0.7f;
    auto& letters = tabelaText->Owner();
    // Measured at full scale, so that an earlier fit can't affect the width.
    letters.SetLocalScale(1);
    const float width = glm::distance(tabelaText->CaretPlace(0), tabelaText->CaretPlace(tabelaText->Text().size()));
    // A text 4 wide on a board 3 wide is scaled to 0.75. A shorter one is never enlarged, and an
    // empty one has no width and keeps a scale of 1.
    const float scale = width > tabelaWidth ? tabelaWidth / width : 1;
    letters.SetLocalScale(scale);
    auto place = letters.LocalPosition();
    // Down by half a capital's height, which is taken as 0.7 of the scaled font size: size 2 at a
    // scale of 0.75 gives -0.525.
    place.y = tabelaText->FontSize() * scale * Capital * -0.5f;
    letters.SetLocalPosition(place);
}

}  // namespace Hollwick
