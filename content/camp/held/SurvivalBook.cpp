/*
 * Holds the open book before the eyes with a hand on either side, and leaves an empty child on
 * each half for the pages. Book, hands and pages all hang on "whole", which FitsScreenWidth moves,
 * so they stay together when a narrow screen pushes them away. The grip above it is left free for
 * its own motion.
 */
#include <utility>

#include "content/camp/held/FitsScreenWidth.h"
#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/FPWieldableMotion.h"
#include "framework/Wieldables/Wieldable.h"

namespace Velmora::Held {

using namespace HeldParts;

namespace {

// A page is 540 * 0.000386 = 0.208 wide, so with its middle at 0.110 it stops about 6 mm short of
// the fold.
constexpr float Middle = 0.110f, Thick = 0.034f;  // of a page

}  // namespace

const Engine::Template SurvivalBook("Held book", [](Engine::SceneObject& item) {
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster"});
    auto& held = item.Add<Trekmont::WieldableSystem::Wieldable>();
    MakeDrawable(held);
    held.m_Holstering.Duration = 0.25f;
    // Upright before the eyes, like anything that is read.
    constexpr float Distance = 0.41f;
    auto& grip = AddGrip(item, {0, 0, Distance}, {});
    auto& weight = *item.Get<Trekmont::WieldableSystem::FPWieldableMotion>();
    weight.m_ViewOffset = {};  // even when he looks at the ground, or at something close by
    weight.m_RetractionOffset = {};
    auto& whole = grip.AddChild("whole");
    auto& view = whole.Add<FitsScreenWidth>();
    // Measured to the paper, which is nearer than the grip by Thick: 0.41 - 0.034 = 0.376.
    view.m_Distance = Distance - Thick;
    // A 4:3 screen gives 1.54 * 3 / 4 = 1.155, which moves the book about 6 cm away; from 1.54:1
    // upwards it stays put.
    view.m_NeededWidth = 1.54f;
    auto& book = AddHeldModel(whole, "tools/survival_book");
    // Two turns multiplied together; swapping them would lay the book differently.
    book.SetLocalRotation(Engine::FromEuler({-90, 0, 0}) * Engine::FromEuler({0, 180, 0}));
    book.SetLocalScale({1.12f, 1, 0.95f});
    AddHand(whole, Hand::Right, Forearm::Low, {0.30f, -0.10f, 0.03f}, {0, 35, 14});
    AddHand(whole, Hand::Left, Forearm::Low, {-0.30f, -0.10f, 0.03f}, {0, -35, -14});
    for (const auto& [name, side] : {std::pair{"left pages", -1.0f}, std::pair{"right pages", 1.0f}})
        whole.AddChild(name).SetLocalPosition({side * Middle, 0, -Thick});
});

}  // namespace Velmora::Held
