/*
 * Adds what the player can find around the camp: a tree that drops apples, mushrooms whose spores
 * make him ill, and items left lying about. It also turns people who already stand there into one
 * who gives food and one who buys. The parts are joined by callbacks: an interaction starts the
 * spawner, the gift or the selling window, and a change of the inventory or a loaded game sets how
 * strongly the spores act. The player needs his Inventory before AddFinds is called.
 */
#include "content/camp/Finds.h"

#include "content/camp/CampPlan.h"
#include "content/camp/Items.h"
#include "content/camp/OnceADay.h"
#include "content/camp/Queasiness.h"
#include "content/camp/Trees.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/people/Sign.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Effects/ParticleBurst.h"
#include "framework/Interaction/Interactable.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/Managers/Inventory.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/TutorialMessage.h"
#include "framework/Vitals/CharacterVitalModule.h"
#include "framework/Vitals/RadiationEffector.h"
#include "framework/_Demo/AddItemToInventory.h"
#include "framework/_Demo/ItemSpawner.h"
#include "framework/_Demo/MessagePopup.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/StuckTeleport/SaveableItemSpawner.h"
#include "store/Utility/EventManager.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec3;
using Trekmont::InventorySystem::Inventory;

// Builds a sign with a text bubble and an icon above it, and gives both to the MessagePopup. The
// entry is looked up in the General1 table.
void AddHint(SceneObject& place, float height, const char* entry) {
    auto& object = AddSign(place, "hint", height, {900, 120});
    object.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& reach = object.Add<Engine::SphereCollider>();
    // A trigger of radius 3 notices the player without stopping him, and the layer above keeps it
    // out of the way of his aim.
    reach.SetTrigger(true);
    reach.SetRadius(3);
    auto& bubble = Ui::Row(object, "bubble", 12);
    // The width of 0 is no mistake in the layout: the row fits itself to its text, and just the
    // height of 76 is fixed. The corner radius of 38 is half of that, which makes the ends round.
    bubble.Get<Engine::Rect>()->At({0.5f, 0.5f}).Sized(0, 76);
    bubble.Get<Engine::Stack>()->fits = true;
    bubble.Get<Engine::Stack>()->Padding(18);
    bubble.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceRaised"), .radius = 38};
    Ui::AddLabel(bubble, "text", {"General1", entry}, 34);
    auto& mark = Ui::AddIcon(object, "icon", "info", 64, "accent");
    mark.Owner().Get<Engine::Rect>()->At({0.5f, 0.5f}, {0, 84});

    auto& popup = object.Add<Trekmont::Demo::MessagePopup>();
    popup.m_Info = bubble;
    popup.m_Icon = mark;
    popup.m_MessageSeenIconColor = Theme::GetColour("surfaceRaised");
    popup.m_ProximityEnterAudio = {"popup"};
    auto& message = object.Add<Trekmont::UISystem::TutorialMessage>();
    message.m_Ground = object.Add<Engine::CanvasGroup>();
    message.m_MinDistance = 1.5f;  // it has been read by then, and would cover what lies below it
    message.m_MaxDistance = 30;
    message.m_MaxUpOrDown = 20;  // from there on the belt would cover it
    message.m_TransitionSpeed = 6;
}

// A recipe and not an object in the scene; the apple tree hands it to its spawner as the particle
// effect.
const Engine::Template FallingLeaves("falling leaves", [](SceneObject& object) {
    auto& leaves = object.Add<Trekmont::ParticleBurst>();
    leaves.m_Mesh = Engine::Model::LoadMesh("woodland/leaf");
    leaves.m_Count = 5;
    leaves.m_Size = 1.4f;
    leaves.m_Speed = 0.5f;
    leaves.m_Gravity = 1.6f;
    leaves.m_Duration = 1.5f;
});

void AddAppleTree(Engine::Scene& scene) {
    auto& tree = AddModel(scene.Add("apple tree"), "tree/young");
    tree.SetLocalPosition({4.2f, 0, -2.6f});
    MakeYoungCrownSolid(tree);
    // Finds the crown that is there by now. The child of the same name added further down is a
    // different one, for the falling apples, so this lookup has to stay ahead of it.
    auto& trunk = tree.Find("crown")->Add<Engine::CapsuleCollider>();
    trunk.SetRadius(0.2f);
    trunk.SetHeight(3);
    trunk.SetCentre({0, 1.3f, 0});
    auto& seen = tree.AddChild("seen");  // the player aims at the wood and the leaves themselves
    seen.SetLayer(Engine::Layers::Display);
    seen.Add<Engine::MeshCollider>().SetMesh(tree.Get<Engine::MeshRenderer>()->mesh);
    for (int i = 0; i < 9; ++i) {
        // Steps of 2.4 radians, about 137.5 degrees, keep the nine apples from lining up above
        // each other. They rise by 0.1 each, from 1.75 to 2.55.
        const float turn = static_cast<float>(i) * 2.4f;
        AddModel(tree, "food/apple",
                 {std::cos(turn) * 0.62f, 1.75f + 0.1f * static_cast<float>(i), std::sin(turn) * 0.62f});
    }
    auto& crown = tree.AddChild("crown");
    crown.SetLocalPosition({0, 1.15f, 0});  // apples fall from below the leaves
    crown.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& room = crown.Add<Engine::BoxCollider>();
    room.SetTrigger(true);
    room.SetSize({1.8f, 0.2f, 1.8f});
    auto& apples = crown.Add<Trekmont::Demo::ItemSpawner>();
    Trekmont::InventorySystem::ItemGenerator apple;
    apple.SpecificItem = Items::IdOf("Apple");
    // The same apple three times, as many as the largest count below.
    apples.m_ItemsToSpawn = {apple, apple, apple};
    apples.m_ItemSpawnCount = {1, 3};
    apples.m_ParticleEffects = FallingLeaves;
    apples.m_ItemDestroyDelay = 90;  // then they have rolled away
    apples.m_RandomRotation = Vec3(180);
    apples.m_StartSpawnAudio = {"slide"};

    tree.Add<OutlinableZumo>();
    auto& shake = tree.Add<Trekmont::Interactable>();
    shake.SetInteractionText({"General1", "Shake"});
    // The interaction calls the spawner directly, so shaking needs no code of its own.
    shake.m_OnInteractCallback.Add(&apples, &Trekmont::Demo::ItemSpawner::SpawnItems);
}

/// A cloud of specks that rise slowly, where it does most harm.
void ShowSpores(SceneObject& place, float radius) {
    constexpr float Low = 0.7f;
    auto& specks = place.AddChild("specks");
    specks.SetLocalPosition({0, Low, 0});
    // A quarter turn about x, so that the burst points upwards instead of to the side.
    specks.SetLocalEuler({-90, 0, 0});
    auto& bits = specks.Add<Trekmont::ParticleBurst>();
    bits.m_Mesh = Engine::Model::LoadMesh("woodland/rock_0");
    bits.m_Material = std::make_shared<Engine::Material>("spores");
    bits.m_Material->tint = {1, 0.97f, 0.62f};
    bits.m_Material->emission = {0.2f, 0.2f, 0.09f};
    bits.m_Count = 180;
    bits.m_Size = 0.075f;
    bits.m_Radius = radius;
    bits.m_Speed = 0.12f;
    // Without gravity the specks keep rising at their low speed; at 0.12 that is just under 1 in
    // the 8 seconds of the burst.
    bits.m_Gravity = 0;
    bits.m_Duration = 8;
    bits.m_Appears = 0.3f;
    bits.m_Repeats = true;
}

/// Their spores make the player ill, unless he wears a mask.
void AddMushrooms(Engine::Scene& scene, SceneObject& player) {
    auto& place = scene.Add("spores");
    place.SetPosition({CampPlan::Mushrooms.x, 0, CampPlan::Mushrooms.y});
    for (int i = 0; i < 7; ++i) {
        // The clusters form a spiral: the first stands in the middle and the seventh 0.96 away.
        // The angle is in radians for the place, but times 50 it serves as degrees, which turns
        // each cluster by 120 more than the one before.
        const float turn = static_cast<float>(i) * 2.4f, away = 0.16f * static_cast<float>(i);
        auto& cluster =
            AddModel(place, "woodland/mushrooms", {std::cos(turn) * away, 0, std::sin(turn) * away}, turn * 50);
        // The sizes go round in threes: 1.6, 1.9 and 2.2.
        cluster.SetLocalScale(1.6f + 0.3f * static_cast<float>(i % 3));
    }
    auto& cloud = place.AddChild("cloud");
    cloud.SetLayer(Engine::Layers::IgnoreRaycast);
    cloud.Add<Engine::SphereCollider>();
    auto& spores = cloud.Add<Trekmont::RadiationEffector>();
    spores.m_RadiationRadius = 2.5f;
    spores.m_RadiationStrength = 40;
    // The specks fill three quarters of the radius, 1.875 of 2.5, so the spores already act a
    // little outside the cloud that can be seen.
    ShowSpores(place, 0.75f * spores.m_RadiationRadius);

    auto& illness = player.Add<Trekmont::RadiationManager>();
    illness.m_InitialValue = 0;
    illness.m_InitialMaxValue = 50;  // little more than hurts, so that he soon recovers once he leaves
    illness.m_DepletionSpeed = 8;
    // This vital harms when it is high, not when it runs out. It starts at 0, and damage begins
    // above 40, close below the ceiling of 50. No threshold is set for healing.
    illness.m_DamageThresholdType = Trekmont::CharacterVitalModule::ValueThresholdType::BiggerThan;
    illness.m_DamageValueThreshold = 40;
    illness.m_Damage = 5;
    illness.m_HealThresoldType = Trekmont::CharacterVitalModule::ValueThresholdType::None;
    player.Add<Queasiness>();

    // Only a mask on his head counts, not one in his bags: it sets the factor to 0, and without it
    // the factor is 1. The cloud and the inventory are held by reference, so both must exist
    // whenever this runs.
    const auto update = [&spores, &bags = *player.Get<Inventory>()] {
        const auto head = bags.GetContainerWithName("Head");
        spores.RadiationMod = head && head->GetItemCount("Gas mask") > 0 ? 0.0f : 1.0f;
    };
    // The listener takes whatever the event passes and ignores it. It holds its own copy of the
    // update, so it doesn't depend on the local one.
    player.Get<Inventory>()->onInventoryChanged.Add(&spores, [update](auto&&...) { update(); });
    // Loading calls for the same update, so that a mask he already wears in the saved game counts
    // at once.
    Trekmont::LevelEvents::onGameLoaded.Add(&spores, update);
    AddHint(place, 1.1f, "Spores hint");  // low enough for a player who looks down at them
}

}  // namespace

/// Only gives food once a day: he has to eat as well.
void MakeGenerous(SceneObject& person) {
    person.Add<OutlinableZumo>();
    auto& gift = person.Add<Trekmont::Demo::AddItemToInventory>();
    gift.m_Categories = {Trekmont::ItemCategoryReference("Food")};
    auto& ask = person.Add<Trekmont::Interactable>();
    ask.SetInteractionText({"General1", "Ask for food"});
    // The rotation to go back to is taken once, when the person is set up. Were it read at each
    // request, asking again while the person is still turned would make that the resting pose.
    ask.m_OnInteractCallback.Add(&ask, [&person, before = person.Rotation()](Trekmont::ICharacter& guest) {
        constexpr float Turn = 0.4f, Moment = 4;
        // The height is left out of the direction, so the person turns on the spot and doesn't
        // tilt towards a guest who stands higher or lower.
        const Vec3 way = guest.Object().Position() - person.Position();
        Engine::Tween::Rotate(person, Engine::LookRotation({way.x, 0, way.z}), Turn);
        // Waits 4 seconds and then takes 0.8 to turn back, twice as long as turning to the guest.
        Engine::Tween::Rotate(person, before, 2 * Turn).SetDelay(Moment);
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Here you are"}, false);
    });
    // Added after the callback that turns and speaks, as a second answer to the same interaction.
    ask.m_OnInteractCallback.Add(&gift, &Trekmont::Demo::AddItemToInventory::AddItemToCharacter);
    person.Add<OnceADay>();
}

void MakeBuyer(SceneObject& person) {
    person.Add<OutlinableZumo>();
    auto& offer = person.Add<Trekmont::Interactable>();
    offer.SetInteractionText({"General", "Sell"});
    // The character is ignored: the selling window is opened through the event manager, so this
    // person needs no link to the window or the player.
    offer.m_OnInteractCallback.Add(&offer, [](Trekmont::ICharacter&) { EventManager::OpenSellStationUI_Action(); });
}

void LeaveThings(Engine::Scene& scene) {
    // Places a spawner and not the item itself. Unlike the things laid out in the clearing, these
    // are scene objects of their own, each with a name.
    const auto leave = [&scene](const char* name, const char* item, Vec3 place, Vec3 turn) {
        auto& object = scene.Add(name);
        object.SetPose(place, Engine::FromEuler(turn));
        object.Add<Game::SaveableItemSpawner>().item = Items::PickupOf(item);
    };
    // The 90 about z lays the torch on its side.
    leave("torch for the night", "Torch", {-1.1f, 0.2f, 2.1f}, {0, 35, 90});
    leave("shoes by the course", "Spring shoes", {2.5f, 0.03f, 0.9f}, {0, 200, 0});
}

void AddFinds(Engine::Scene& scene, SceneObject& player) {
    AddAppleTree(scene);
    AddMushrooms(scene, player);
}

}  // namespace Velmora
