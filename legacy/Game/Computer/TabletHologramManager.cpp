/*
 * Builds a small copy of the town each time the tab opens, colours it by ownership, and lets it
 * grow while the tablet tilts under it. The houses are built before they are painted, because
 * painting walks the list that building fills. Closing hides the model and levels the tablet
 * again, but the copies stay until the next opening replaces them.
 */
#include "legacy/Game/Computer/TabletHologramManager.h"

#include <algorithm>
#include <map>
#include <string>
#include <utility>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Label.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Computer/TabletHouseIdHolder.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"

namespace Hollwick {

using Engine::Tween;
using Engine::Vec3;

namespace {

constexpr float Seconds = 0.4f;

}  // namespace

void TabletHologramManager::OpenUI() {
    ComputerWindowTab::OpenUI();
    BuildHouses();
    PaintHouses();
    const Vec3 place = Trekmont::Player::LocalPlayer()->Owner().Position();
    // World x and z become the two parts of a flat point, each limited for itself: with from (-50,
    // -50) and to (50, 50), a player at x 70 and z 10 is shown at (50, 10).
    const auto shown = glm::clamp(Engine::Vec2(place.x, place.z), from, to);
    playerPlace->SetLocalPosition({shown.x, playerPlace->LocalPosition().y, shown.y});
    hologramTransform->SetActive(true);
    // Growth has to begin small each time, as the model still has its full size from the last
    // opening.
    hologramTransform->SetLocalScale(scale * 0.01f);
    Tween::KillAll(*hologramTransform);
    Tween::Scale(*hologramTransform, Vec3(scale), Seconds).SetEase(Engine::Ease::BackOut);
    MoveTablet({0, -0.03f, 0.02f}, {48, 0, 0}, Seconds);
}

void TabletHologramManager::CloseUI() {
    // Without this check, closing a tab that isn't open would stop whatever the tablet is doing
    // and send it back to its origin.
    if (!IsOpen()) return;
    ComputerWindowTab::CloseUI();
    Tween::KillAll(*hologramTransform);
    hologramTransform->SetActive(false);
    MoveTablet({}, {}, Seconds / 2);
}

/// Also when it is already moving elsewhere.
void TabletHologramManager::MoveTablet(Vec3 place, Vec3 euler, float seconds) const {
    // Two movements at once would pull the tablet to different places, so the earlier one ends
    // where it is and the new one starts from there.
    Tween::KillAll(*tapletParent);
    Tween::RotateLocal(*tapletParent, Engine::FromEuler(euler), seconds);
    Tween::MoveLocal(*tapletParent, place, seconds);
}

/// From the houses as they are now: the player may have built some.
void TabletHologramManager::BuildHouses() {
    // The member list is empty before the first copy is destroyed, so it doesn't keep references
    // to old copies.
    for (const auto& old : std::exchange(houses, {})) old->Owner().Destroy();
    for (const auto& plot : HouseOwnerSpawnManager::Instance->houseOwnerSpawnPoints) {
        const auto* house = plot->Owner().Find("house");
        if (!house) continue;
        auto& copy = hologramTransform->AddChild("house");
        // The house's place in the world serves as the local place of its copy, since the model's
        // ground uses the town's units. At a scale of 0.0021, a house at x 30 stands 0.063 from
        // the model's origin.
        copy.SetLocalPosition(house->Position());
        copy.SetLocalRotation(house->Rotation());
        auto& holder = copy.Add<TabletHouseIdHolder>();
        holder.houseId = plot->houseNo;
        houses.emplace_back(holder);
        for (std::size_t i = 0; i < house->ChildCount(); ++i) {
            const auto& part = house->Child(i);
            // Only direct children with a renderer are copied, and without a material, which
            // PaintHouses sets.
            const auto* original = part.Get<Engine::MeshRenderer>();
            if (!original) continue;
            auto& shown = copy.AddChild(part.name);
            shown.SetLocalPosition(part.LocalPosition());
            auto& renderer = shown.Add<Engine::MeshRenderer>();
            renderer.mesh = original->mesh;
            renderer.inHands = true;
        }
    }
}

void TabletHologramManager::PaintHouses() const {
    std::map<const Engine::Material*, int> counts;
    for (const auto& house : houses) {
        const auto& material = MaterialOf(house->houseId);
        ++counts[material.get()];
        for (auto* part : house->Owner().GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include))
            part->SetSharedMaterial(material);
    }
    const bool ownsMotel = Motel::MotelManager::Instance->Data().motelPurchased;
    for (const auto& room : motel) room->SetSharedMaterial(ownsMotel ? greenMaterial : grayMaterial);
    // A colour that no house has is missing from the map; looking it up adds it with 0, so its
    // label shows 0. The motel isn't counted.
    greenInfoText->SetText(std::to_string(counts[greenMaterial.get()]));
    orangeInfoText->SetText(std::to_string(counts[orangeMaterial.get()]));
    grayInfoText->SetText(std::to_string(counts[grayMaterial.get()]));
}

const std::shared_ptr<Engine::Material>& TabletHologramManager::MaterialOf(int houseNo) const {
    // Owning comes before being offered: if house 3 is his and both 3 and 7 are offered, 3 is
    // green, 7 orange and 9 gray.
    if (HouseMarket::Instance->Find(houseNo)) return greenMaterial;
    const auto& offered = HouseOwnerSpawnManager::Instance->activeHouseSellerHouseIndex;
    return std::ranges::find(offered, houseNo) != offered.end() ? orangeMaterial : grayMaterial;
}

}  // namespace Hollwick
