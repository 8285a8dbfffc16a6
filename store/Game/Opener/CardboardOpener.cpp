/*
 * Unpacks furniture from its box. Open checks that everything is there, and ActiveFurniture then
 * swaps the box for the catalogue's prefab, passes decoration and paint on, and lets the player
 * place it. The picture on the box is refreshed after loading, and when the box is placed or its
 * placing is cancelled.
 */
#include "store/Game/Opener/CardboardOpener.h"

#include <utility>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Audio/AudioManager.h"
#include "framework/Pooling/ObjectPoolManager.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Opener/PackFurniture.h"
#include "store/Game/PaintingSystem/PaintableArea.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"

namespace Velmora::Game {

using Trekmont::AudioManager;
using Trekmont::ObjectPoolManager;
using Trekmont::Player;

void CardboardOpener::OnEnable() {
    if (auto* placeable = Owner().Get<Placeable>()) {
        WhileEnabled(placeable->OnPlaced, this, &CardboardOpener::UpdateMaterial);
        WhileEnabled(placeable->OnPlaceCanceled, this, &CardboardOpener::UpdateMaterial);
    }
}

const Data::Furnitures::FurnitureData* CardboardOpener::Furniture() const {
    const auto* catalogue = ContainerManager::Instance.Get();
    if (!catalogue || !catalogue->baseFurnituresScriptableObjects) return nullptr;
    return catalogue->baseFurnituresScriptableObjects->GetFurnitureDataById(furnitureSpecialId);
}

void CardboardOpener::UpdateMaterial() {
    const auto* furniture = Furniture();
    if (!furniture || !cardboardIconMeshRenderer) return;
    cardboardIconMeshRenderer->SetSharedMaterial(furniture->cardboardBoxIconMat);
}

void CardboardOpener::Open() {
    const auto* furniture = Furniture();
    // Checked before the base class plays its sound and tells listeners, so a box that can't be
    // unpacked does nothing. ActiveFurniture relies on these checks.
    if (!furniture || !furniture->prefab || !ObjectPoolManager::Instance || !Player::LocalPlayer()) return;
    Openable::Open();
    ActiveFurniture();
}

void CardboardOpener::ActiveFurniture() {
    constexpr float Below = 2;  // so that it rises out of the floor
    auto& player = *Player::LocalPlayer();
    auto& box = Owner();
    // A box at height 0.5 gives -1.5.
    const auto place = box.Position() - Engine::Up * Below;
    box.SetActive(false);
    auto& furniture = ObjectPoolManager::Instance->GetItem(*Furniture()->prefab, 1, 2, true);
    furniture.SetParent(nullptr);
    furniture.SetPose(place, player.Owner().Rotation());
    furniture.SetActive(true);
    // Marked silently as open, so that the next OpenClose closes it, which for PackFurniture means
    // packing it up again.
    if (auto* openable = furniture.Get<Openable>()) openable->SetIsOpened(true);
    // Taken out of the box rather than copied, as the box goes back to the pool and may be used
    // again with other contents.
    if (auto* pack = furniture.Get<PackFurniture>()) pack->Dress(std::exchange(dressing, {}));
    if (auto* area = furniture.GetInChildren<PaintableArea>()) area->SetPaint(std::exchange(paint, {}));
    if (auto* hands = player.CarryContoller()) hands->StopCarry();
    if (auto* placeable = furniture.Get<Placeable>()) placeable->StartMove(true);
    furniture.SetEuler({0, 0, 0});  // it then turns to face the player
    // Comes after the box's fields have been read and the hands have let go of it.
    ObjectPoolManager::Instance->SendPool(box);
    if (auto* audio = AudioManager::Instance()) audio->PlayEffect2D(Trekmont::SoundEffectType::Unpackage);
}

}  // namespace Velmora::Game
