/*
 * Gives tests a player in the camp and helpers to stock his pack, place him before things and work
 * the item slots by pointer. Use goes through LookAt to the interact button, and both save helpers
 * end in Continue, which restarts the game and loads the camp again. The slot finders search the
 * scene anew on each call and throw when nothing fits, so callers get a reference without a null
 * check. Look scene objects up again after Continue instead of keeping references across it.
 */
#pragma once

#include <algorithm>
#include <cmath>

#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Rect.h"
#include "framework/Building/Placeables/StorageStation.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/_Core/Player.h"
#include "tests/game/CampPlayTest.h"

namespace Velmora {

/// A player in the camp, with what he carries.
class PackPlayTest : public CampPlayTest {
protected:
    void SetUp() override {
        CampPlayTest::SetUp();
        // Leaves no apples, so tests can count from zero: after Give("Apple", 3) and one meal, two
        // remain.
        Eat(2);  // his food for the journey
    }
    static void Eat(int apples) {
        EXPECT_EQ(Me().Inventory()->RemoveItems("Apple", apples, Items::Everything), apples);
    }
    static void Give(const std::string& item, int count) {
        Me().Inventory()->AddItem(MakeItem(item, count), Trekmont::InventorySystem::ItemContainerFlags::Storage);
    }
    /// Uses the menu's buttons, as on the next day.
    void SaveAndContinue() {
        Press("pause");
        Play(0.5f);
        Press("save");
        Continue();
    }
    /// Whatever the player is doing.
    void SaveAtOnceAndContinue() {
        Trekmont::LevelManager::Instance()->SaveGame();
        Continue();
    }
    void Continue() {
        // The save has to be complete before the restart, since the checks below rely on finding
        // it.
        FinishSaving();
        Restart();
        Load("Camp");
        Frames(2);
        // A failed ASSERT returns from Continue alone; the calling test still runs on.
        ASSERT_TRUE(Trekmont::LevelManager::Instance()->IsContinuing());
        ASSERT_TRUE(PlayUntil([] { return !Trekmont::LevelManager::Instance()->IsLoading(); }, 5));
        Play(3.5f);
        WaitForCover();
    }
    static Trekmont::StorageStation& Crate() {
        for (auto* station : Engine::Scenes::FindAll<Trekmont::StorageStation>()) {
            if (typeid(*station) == typeid(Trekmont::StorageStation)) return *station;  // the sell table is one, too
        }
        throw std::runtime_error("there is no crate");
    }
    /// Goes up to it, on the first side where nothing else stands.
    void LookAt(const Engine::SceneObject& thing, float height = 0) {
        constexpr float Away = 1.25f, Eyes = 1.75f;
        // The same yaw turns both the offset and the look, so the player faces the thing from
        // whichever side is free. At yaw 0 he stands 1.25 towards -z and looks along +z.
        for (const float yaw : {0.0f, 90.0f, 180.0f, 270.0f}) {
            const Engine::Vec3 from = thing.Position() + Engine::FromEuler({0, yaw, 0}) * Engine::Vec3(0, 0.1f, -Away);
            if (!IsFree(from)) continue;
            Me().characterMotor->Teleport(from);
            // A positive pitch looks down. For height 0 it is atan(1.75 / 1.25), about 54 degrees;
            // for 0.4 it is about 47.
            Me().lookHandler->SetLook(yaw, glm::degrees(std::atan2(Eyes - height, Away)));
            return Play(0.6f);
        }
        FAIL() << "nobody gets to " << thing.name;
    }
    static bool IsFree(Engine::Vec3 place) {
        // The box is centred 1 above the place and reaches at most 0.7 up or down, so the ground
        // isn't taken for an obstacle. The player's own colliders don't count either, as he may
        // already stand there.
        const auto around = Engine::Physics::OverlapBox(place + Engine::Vec3(0, 1, 0), {0.25f, 0.7f, 0.25f});
        return std::ranges::all_of(around, [](const auto* solid) { return &solid->Owner() == &Me().Owner(); });
    }
    void Use(const Engine::SceneObject& thing, float height = 0) {
        LookAt(thing, height);
        Press("interact");
        Play(0.6f);
    }
    /// The slot that shows the item, anywhere or in that container.
    static Trekmont::UISystem::ItemSlotUI& SlotOf(const std::string& item,
                                                  const Trekmont::InventorySystem::ItemContainer* container = nullptr) {
        for (auto* slot : Engine::Scenes::FindAll<Trekmont::UISystem::ItemSlotUI>()) {
            const auto shown = slot->ShownItem();
            const bool isThere = !container || slot->Container().get() == container;
            if (isThere && shown && shown->Name() == item) return *slot;
        }
        throw std::runtime_error("no slot shows " + item);
    }
    static Trekmont::UISystem::ItemSlotUI& EmptySlotOf(const Trekmont::InventorySystem::ItemContainer& container) {
        for (auto* slot : Engine::Scenes::FindAll<Trekmont::UISystem::ItemSlotUI>()) {
            if (slot->Container().get() == &container && !slot->ShownItem()) return *slot;
        }
        throw std::runtime_error("it is full");
    }
    void TapTwice(Engine::SceneObject& object) {
        for (int i = 0; i < 2; ++i) {
            EXPECT_TRUE(Engine::Pointing::Click(object));
            Frames(3);
        }
    }
    void Drag(const Engine::SceneObject& from, const Engine::SceneObject& to) {
        const auto start = from.Get<Engine::Rect>()->ScreenPosition(), end = to.Get<Engine::Rect>()->ScreenPosition();
        // The pointer goes down at the start, passes the midpoint and reaches the end before it is
        // released, with frames between, so the UI sees a movement and not a jump. From x = 100 to
        // 300 it is fed 100, 200, 300.
        for (const auto& [point, down] : {std::pair{start, true}, {start + (end - start) * 0.5f, true}, {end, true}}) {
            Engine::Input::FeedPointer(0, point, down);
            Frames(2);
        }
        Engine::Input::FeedPointer(0, end, false);
        Frames(2);
    }
};

}  // namespace Velmora
