/*
 * Finds pictures of houses and stores the player's new photographs. Of and AllOf unpack the
 * photographs kept as text with a player's house, and fall back on the picture of the house model.
 * Keep goes the other way: HouseBefore finds the house in view, and the photograph replaces the
 * oldest one there. Both ways rely on the highest screenShootID being the newest.
 */
#include "legacy/Game/House/HousePhoto.h"

#include <algorithm>
#include <functional>
#include <map>
#include <string>

#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Utility/ScreenShotUtility.h"

namespace Hollwick {

using Engine::Texture;
using Engine::Vec3;
using Velmora::ScreenShotUtility;

std::shared_ptr<const Texture> HousePhoto::OfModel(int houseModel) {
    return Texture::Load("ui/houses/" + std::to_string(houseModel) + ".jpg");
}

namespace {

/// Lists ask for photos whenever they scroll. A photo stays in memory only while it is shown.
std::shared_ptr<const Texture> Unpacked(const std::string& pictureBas64) {
    // The key is a hash of the text, so the long text isn't stored a second time.
    static std::map<std::size_t, std::weak_ptr<const Texture>> shown;
    auto& known = shown[std::hash<std::string>()(pictureBas64)];
    auto photo = known.lock();
    // The map gets only a weak pointer; the returned one keeps the photo alive.
    if (!photo) known = photo = ScreenShotUtility::ConvertBase64ToTexture(pictureBas64);
    return photo;
}

}  // namespace

std::shared_ptr<const Texture> HousePhoto::Of(int houseNo) {
    if (const auto own = HouseMarket::Instance->Find(houseNo)) {
        // A new house has only empty slots with id 0, so even the latest may hold no picture.
        // Then, or if the text can't be unpacked, the model's picture is used.
        const auto latest = std::ranges::max_element(own->playerImageIDs, {}, &PlayerHouseScreenShots::screenShootID);
        const bool isTaken = latest != own->playerImageIDs.end() && !latest->pictureBas64.empty();
        if (auto taken = isTaken ? Unpacked(latest->pictureBas64) : nullptr) return taken;
    }
    const auto* plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo);
    return plot ? OfModel(plot->HouseModel()) : nullptr;
}

std::vector<std::shared_ptr<const Texture>> HousePhoto::AllOf(int houseNo) {
    std::vector<std::shared_ptr<const Texture>> all;
    if (const auto own = HouseMarket::Instance->Find(houseNo)) {
        // A copy is sorted, so the stored slots keep their order.
        auto photos = own->playerImageIDs;
        std::ranges::sort(photos, std::ranges::greater(), &PlayerHouseScreenShots::screenShootID);
        for (const auto& photo : photos)
            if (auto taken = photo.pictureBas64.empty() ? nullptr : Unpacked(photo.pictureBas64)) all.push_back(taken);
    }
    // The list is never empty, but its one entry is null if the number has no plot either.
    if (all.empty()) all.push_back(Of(houseNo));
    return all;
}

std::shared_ptr<PlayerHouses> HousePhoto::HouseBefore(const Engine::Camera& camera) {
    constexpr float Near = 16, High = 2.5f, Middle = 0.8f;  // the last one is the cosine of the widest angle
    const auto& eye = camera.Owner();
    std::shared_ptr<PlayerHouses> found;
    // Starting at the limit lets one comparison do two jobs: it rejects houses more than about 37
    // degrees off the centre, and then all that are less central than the best so far.
    float best = Middle;
    for (const auto& house : HouseMarket::Instance->Houses()) {
        const auto* plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(house->houseInfo.houseNo);
        if (!plot) continue;
        const Vec3 way = plot->Owner().Position() + Vec3(0, High, 0) - eye.Position();
        const float ahead = glm::dot(glm::normalize(way), eye.Forward());
        // The way leads from the eye to the house, so it runs against the plot's Forward when the
        // camera is in front.
        const bool isFront = glm::dot(way, plot->Owner().Forward()) < 0;
        if (!isFront || glm::length(way) > Near || ahead < best) continue;
        best = ahead;
        found = house;
    }
    return found;
}

void HousePhoto::Keep(const Texture& photo, const Engine::Camera& camera) {
    const auto house = HouseBefore(camera);
    if (!house) return;
    auto& photos = house->playerImageIDs;
    if (photos.empty()) photos.resize(1);  // only after loading a damaged file
    const auto [oldest, latest] = std::ranges::minmax_element(photos, {}, &PlayerHouseScreenShots::screenShootID);
    // Ids 5, 6, 7 and 4 make the new one 8, in the slot that had 4. The number is taken before
    // that slot changes, as with a single slot oldest and latest are the same.
    const int next = latest->screenShootID + 1;
    oldest->screenShootID = next;
    oldest->pictureBas64 = ScreenShotUtility::ConvertTextureToBase64(photo);
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
        {"Houses", "New photo", {std::to_string(house->houseInfo.houseNo)}}, false);
}

}  // namespace Hollwick
