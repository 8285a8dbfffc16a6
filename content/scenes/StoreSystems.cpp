/*
 * Adds what runs the shop behind the scenes: the clock, the shop's controller with its upgrade and
 * music, the managers, the designs and the tutorial signs. The controller is the meeting point,
 * given references to the others as they are made. The upgrade is returned without its areas,
 * which the caller has to fill in.
 */
#include "content/scenes/StoreSystems.h"

#include "content/data/Catalogue.h"
#include "content/scenes/Deliveries.h"
#include "content/scenes/PlayMode.h"
#include "content/scenes/SceneServices.h"
#include "content/screens/ShopTutorial.h"
#include "content/studio/Studio.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/Preferences.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Music/MusicManager.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Game/Products/HeldGoods.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/Game/StuckTeleport/FallenThings.h"
#include "store/Managers/GameManager.h"
#include "store/Tutorial/GoodsToUnpack.h"
#include "store/UI/Music/MusicUI.h"

namespace Velmora {

using Engine::Vec3;

namespace {

void AddTutorialSigns(Engine::Scene& scene) {
    constexpr Vec3 Shelves{4.1f, 2.2f, 2.55f};
    constexpr Vec3 Delivery = DeliveryPlace + Vec3(0, 0.8f, 0);
    // The object carries the position, so the sign itself gets an offset of zero. The return type
    // is spelled out because a lambda would otherwise return a copy, not the object in the scene.
    const auto add = [&scene](const char* step, Vec3 place) -> Engine::SceneObject& {
        auto& object = scene.Add(std::string("tutorial: ") + step);
        object.SetPosition(place);
        AddTutorialSign(object, step, Vec3(0));
        return object;
    };
    // Only this step needs a component of its own besides the sign.
    add("unpack", Delivery).Add<Game::Tutorial::GoodsToUnpack>();
    add("shelve", Shelves);
}

/// Restored right after the profile: whatever holds a designed product looks it up in the catalogue.
void AddDesigns(Engine::Scene& scene) {
    auto& object = AddSaved(scene, "designs");
    object.Get<Trekmont::SaveableObject>()->dontSaveTransform = true;  // what a player drew is never lost
    object.Get<Trekmont::SaveableObject>()->mainScriptableObjectSave = true;
    AddDesignOffers(object.Add<Game::ProductPaint::ProductPaintsManager>());
}

}  // namespace

Game::OfficeUpgrade& AddStoreSystems(Engine::Scene& scene, Vec3 wayIn) {
    auto& clock = AddSaved(scene, "clock").Add<Trekmont::WorldManagement::WorldManager>();
    Trekmont::WorldManagement::TimeSettings hours;
    hours.ProgressTime = true;
    hours.DayDurationInMinutes = 14;  // seven from opening to closing
    clock.SetM_Time(hours);
    // Needs the clock, so it comes after it. The reflections are taken 1.6 above the way in.
    AddReflections(scene, clock, wayIn + Engine::Up * 1.6f);

    auto& shop = AddSaved(scene, "shop");
    auto& registry = shop.Add<Game::VelmoraController>();
    auto& upgrade = shop.Add<Game::OfficeUpgrade>();
    registry.officeUpgrade = upgrade;
    auto& music = scene.Add("music").Add<Game::Music::MusicManager>();
    music.musicDataScriptableObject = ReadMusic();
    using Game::Music::UI::MusicUI;
    // A volume the player has stored wins; FirstVolume is for when there is none yet.
    music.SetMusicVolume(
        Engine::Preferences::GetFloat(MusicUI::VolumePreference, Game::Music::MusicManager::FirstVolume));
    registry.musicManager = music;
    shop.Add<Game::HeldGoods>();
    // One point serves twice: items appear here, and fallen things come back to it. Moving it
    // changes both.
    auto& point = scene.Add("way in");
    point.SetPosition(wayIn);
    registry.itemSpawnPoint = point;
    shop.Add<Game::FallenThings>().wayBack = point;

    auto& managers = AddSaved(scene, "managers");
    managers.Add<Game::GameManager>();
    // Bills and staff get child objects of their own below the saved managers.
    managers.AddChild("bills").Add<Game::RentInvoices::RentInvoicesManager>();
    managers.AddChild("staff").Add<Game::Managers::WorkersManager>();
    AddDesigns(scene);
    AddStudio(scene);
    AddTutorialSigns(scene);
    return upgrade;
}

}  // namespace Velmora
