/*
 * Packs furniture back into a box, the reverse of CardboardOpener: closing it makes a box that
 * takes over the catalogue id, decoration and paint, puts that box into the player's hands and
 * destroys the furniture. The decoration is looked up on the furniture by its template's name.
 */
#include "store/Game/Opener/PackFurniture.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Audio/AudioManager.h"
#include "framework/_Core/Player.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Furniture/FurnitureInfo.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Game/PaintingSystem/PaintableArea.h"
#include "store/ScriptableObjects/Furnitures/FurnitureData.h"

namespace Velmora::Game {

void PackFurniture::Dress(const std::string& templateName) {
    // Kept even if there is no such template, so the name goes along when the furniture is packed.
    dressing = templateName;
    const auto* source = Engine::Template::Find(dressing);
    if (!source || Owner().Find(dressing)) return;  // the scene's own furniture is decorated before a load
    source->Make(&Owner());
}

void PackFurniture::Close() {
    Openable::Close();
    ActiveCardboard();
}

void PackFurniture::ActiveCardboard() {
    auto& furniture = Owner();
    auto* player = Trekmont::Player::LocalPlayer();
    const auto* furnitureInfo = furniture.Get<FurnitureInfo>();
    const auto* entry = furnitureInfo ? furnitureInfo->Data() : nullptr;
    // Without any one of these the furniture stays where it is.
    if (!player || !entry || !boxPrefab) return;
    furniture.SetActive(false);

    auto& box = boxPrefab->Make(furniture.Position());
    auto& opener = *box.Get<CardboardOpener>();
    opener.furnitureSpecialId = entry->specialId;
    opener.dressing = dressing;
    // The furniture is switched off by now, so a search of active objects alone would miss the
    // area.
    if (const auto* area = furniture.GetInChildren<PaintableArea>(Engine::Inactive::Include))
        opener.paint = area->Paint();
    // Needs the id set above to find the picture.
    opener.UpdateMaterial();
    box.Get<Carryable>()->Carry(*player);
    // It comes into the hands from below, whatever the furniture's position.
    box.SetLocalPosition({0, -0.5f, 0});
    box.SetLocalEuler({0, -90, 0});

    furniture.Destroy();
    if (auto* audio = Trekmont::AudioManager::Instance()) audio->PlayEffect2D(Trekmont::SoundEffectType::Package);
}

void PackFurniture::ResetOpenable() {
    Openable::ResetOpenable();
    // The search needs the name, so it is cleared last.
    auto* worn = dressing.empty() ? nullptr : Owner().Find(dressing);
    if (worn) worn->Destroy();
    dressing.clear();
}

}  // namespace Velmora::Game
