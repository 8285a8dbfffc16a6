/*
 * Builds the screen for sleeping: a dark ground, a moon, the time in large figures, and a strip of
 * hours along a stitched arc. SleepUI gets the parts, a template for the hour labels, and curves
 * that give their size, height and colour by distance. The arc and the height curve share Rise, so
 * the labels follow the stitches. The canvas stays active, and it is the group that keeps it
 * unseen and out of the pointer's way at first.
 */
#include "content/screens/SleepScreen.h"

#include <cmath>

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/PlayerUIGameplayParent.h"
#include "framework/UISystem/SleepUI.h"

namespace Velmora {
namespace {

using Engine::Colour;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;

// The arc reaches HalfWidth to either side of its top and falls by Rise on the way.
constexpr float HalfWidth = 410, Rise = 34;

/// The way of the hours, stitched like the edge of a cloth.
void AddArc(SceneObject& place) {
    constexpr int Stitches = 44;
    for (int i = 0; i < Stitches; ++i) {
        // Runs from -1 to 1 through the middles of 44 equal parts, so the first stitch is at about
        // -0.977 and the last at 0.977.
        const float at = (static_cast<float>(i) + 0.5f) * 2 / Stitches - 1;
        auto& stitch = Ui::AddBox(place, "stitch", {.fill = {1, 1, 1, 0.45f}, .radius = 1.5f}).Owner();
        stitch.Get<Rect>()->At({0.5f, 0.5f}, {at * HalfWidth, -Rise * at * at}).Sized(10, 3);
        // Turns the stitch along the slope of the parabola, which is -2 * Rise * at / HalfWidth.
        // The last one on the right is turned by about -9 degrees.
        stitch.SetLocalEuler({0, 0, -glm::degrees(std::atan(2 * Rise * at / HalfWidth))});
    }
}

const Engine::Template HourTemplate("Hour", [](SceneObject& object) {
    object.Require<Rect>().At({0.5f, 0.5f}).Sized(120, 40);
    auto& label = object.Add<Engine::Label>();
    label.fontSize = 32;
    label.bold = true;
    label.align = Engine::Align::Centre;
});

}  // namespace

void AddSleepScreen(SceneObject& screen, SceneObject& hud) {
    constexpr int BeforeHud = 40;
    auto& canvas = ScreenParts::AddCanvas(screen, "sleep", BeforeHud);
    auto& ground = Ui::AddBox(canvas, "ground", {.fill = Colour::FromHex("#22142AE0")}).Owner();
    ground.Get<Rect>()->Fill();
    auto& sleep = ground.Add<Trekmont::UISystem::SleepUI>();
    // Looked up once, so `hud` needs this component before the call.
    sleep.m_Hud = hud.Get<Trekmont::UISystem::PlayerUIGameplayParent>();
    sleep.m_CanvasGroup = ground.Add<Engine::CanvasGroup>();
    sleep.m_CanvasGroup->alpha = 0;
    // Without this the ground, which fills the screen, could take clicks while it is transparent.
    sleep.m_CanvasGroup->blocksPointer = false;

    auto& page = Ui::AddObject(ground, "page");
    sleep.m_Content = page.Get<Rect>()->Fill();
    Ui::AddIcon(page, "moon", "moon", 64, "accent").Owner().Get<Rect>()->At({0.5f, 0.5f}, {0, 136});
    sleep.m_CurrentTimeText = Ui::AddLabel(page, "time", "", 104, "textOnDark");
    sleep.m_CurrentTimeText->align = Engine::Align::Centre;
    sleep.m_CurrentTimeText->Owner().Get<Rect>()->At({0.5f, 0.5f}, {0, 30}).Sized(500, 130);

    auto& strip = Ui::AddObject(page, "hours");
    strip.Get<Rect>()->At({0.5f, 0.5f}, {0, -122}).Sized(2 * HalfWidth, 0);
    AddArc(strip);
    sleep.m_BackgroundRect = strip.Get<Rect>();
    sleep.m_TimeTextTemplate = HourTemplate;
    sleep.m_TextSizeOverDistance = {{{0, 1.05f, 0, -0.5f}, {1, 0.65f, -0.3f, 0}}};
    // The end slope of -2 * Rise makes this the arc's own parabola, 36 higher: 36 in the middle,
    // 27.5 halfway and 2 at the end.
    sleep.m_TextYPositionOverDistance = {{{0, 36}, {1, 36 - Rise, -2 * Rise, 0}}};
    const Colour white = Theme::GetColour("textOnDark"), accent = Theme::GetColour("accent");
    const auto pale = [white](float alpha) { return Colour{white.r, white.g, white.b, alpha}; };
    // The hour in the middle has the accent colour. Further out the hours grow paler, down to
    // nothing at 1, so that they don't vanish abruptly at the ends.
    sleep.m_TextColorOverDistance.keys = {
        {0, accent}, {0.13f, accent}, {0.2f, pale(0.8f)}, {0.8f, pale(0.4f)}, {1, pale(0)}};
}

}  // namespace Velmora
