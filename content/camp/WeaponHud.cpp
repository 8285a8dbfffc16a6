/*
 * Builds the weapon displays on the page: a scope view, a ring for the charge and a key with the
 * rounds. The behaviours sit on `page` and hold references to the pictures they drive. The scope
 * and the charge ring start unseen behind a canvas group, which their behaviour receives so that
 * it can show them.
 */
#include "content/camp/WeaponHud.h"

#include "content/screens/ActionKeyMaker.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Wieldables/Firearms/AmmoUI.h"
#include "framework/Wieldables/Firearms/ChargeUI.h"
#include "framework/Wieldables/Firearms/FiremodesUI.h"
#include "framework/Wieldables/Firearms/ScopeUI.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {
namespace {

using Engine::Colour;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using namespace Trekmont::WieldableSystem;

// Hidden by its alpha and not by being inactive; it also never catches the pointer.
Engine::CanvasGroup& AddHidden(SceneObject& object) {
    auto& group = object.Add<Engine::CanvasGroup>();
    group.alpha = 0;
    group.blocksPointer = false;
    return group;
}

void AddRounds(SceneObject& page) {
    const auto& key =
        ActionKeyMaker(*page.FindDeep("actions"))
            .Add({"Shots", "ammo", ActionKeys::NeverLeads, {}, ActionKeys::Hint::Right}, Inputs::InputKeyType::Shots);
    auto& modes = page.Add<FiremodesUI>();
    // The fire modes and the rounds share one key: both write to the same button, and AmmoUI also
    // gets the modes, so they have to exist first.
    modes.m_Button = key.button;
    modes.m_KeyHint = key.Owner().Get<KeyCap>()->Face();
    auto& rounds = page.Add<AmmoUI>();
    rounds.m_Button = key.button;
    rounds.m_Firemodes = modes;
}

/// Around the crosshair, where the eye is anyway.
void AddCharge(SceneObject& page) {
    auto& object = Ui::AddObject(page, "charge");
    object.Get<Rect>()->Sized(84, 84);
    auto& ring = object.Add<Engine::Ring>();
    ring.width = 7;
    ring.track = Theme::GetColour("hud");
    ring.takesPointer = false;
    auto& charge = page.Add<ChargeUI>();
    charge.m_CanvasGroup = AddHidden(object);
    charge.m_ChargeFillImages = {ring};
    // The accent holds from 0.6 to 0.98, so the last colour comes in only when the charge is
    // practically full.
    charge.m_FillGradient.keys = {{0, Theme::GetColour("textOnDark")},
                                  {0.6f, Theme::GetColour("accent")},
                                  {0.98f, Theme::GetColour("accent")},
                                  {1, Theme::GetColour("positiveOnDark")}};
}

constexpr auto Dark = "#241C2B";

/// `out` is where it ends, measured from the middle.
void AddTube(SceneObject& glass, float out, float width, Colour colour) {
    auto& tube = Ui::AddObject(glass, "tube").Add<Engine::Ring>();
    tube.Owner().Get<Rect>()->Sized(2 * out, 2 * out);
    // The same colour for both, so the ring looks whole whatever share of it is filled.
    tube.colour = tube.track = colour;
    tube.width = width;
    tube.takesPointer = false;
}

/// Four alike, from the rim towards the middle.
void AddLines(SceneObject& glass, float from, float to, float thick) {
    for (const Engine::Vec2 way : {Engine::Vec2(1, 0), {-1, 0}, {0, 1}, {0, -1}}) {
        auto& line = Ui::AddBox(glass, "line", {.fill = Colour::FromHex(Dark)});
        line.takesPointer = false;
        // One formula for all four ways: taking abs keeps the size positive for -1. From 278 to
        // 176 at 9 thick, the sideways lines are 102 by 9 and the upright ones 9 by 102.
        const Engine::Vec2 size = glm::abs(way) * (from - to) + (1.0f - glm::abs(way)) * thick;
        line.Owner().Get<Rect>()->Sized(size.x, size.y);
        // The middle between both ends: 227 from the centre in that example.
        line.Owner().Get<Rect>()->anchoredPosition = way * (from + to) / 2.0f;
    }
}

/// A round view in the dark, however wide the screen is.
void AddScope(SceneObject& page, SceneObject& controls) {
    // Radii from the middle. Each ring starts where the next smaller radius ends, so a change to
    // one of them moves its neighbours along.
    constexpr float Glass = 278, Rim = 298, Coral = 330, Beyond = 1430;
    auto& object = Ui::AddObject(controls, "scope");
    object.SetSiblingIndex(0);  // behind the stick
    object.Get<Rect>()->Sized(2 * Beyond, 2 * Beyond);
    auto& scope = page.Add<ScopeUI>();
    scope.m_CanvasGroup = AddHidden(object);
    // The belt has to be on the page already.
    scope.m_Covered = page.Find("belt")->Add<Engine::CanvasGroup>();  // its keys still work

    auto& picture = Ui::AddObject(object, "glass");
    picture.Get<Rect>()->Fill();
    // The extra 1 lets neighbours overlap: the dark ends at 329, under the coral that starts at
    // 330, and no bright seam shows between them.
    AddTube(picture, Beyond, Beyond - Coral + 1, Colour::FromHex(Dark));
    AddTube(picture, Coral, Coral - Rim + 1, Colour::FromHex("#F0643A"));
    AddTube(picture, Coral - 4, 5, Colour::FromHex("#FF8E5E"));  // lit from above
    AddTube(picture, Rim, Rim - Glass, Colour::FromHex("#17121C"));
    AddLines(picture, Glass, 176, 9);
    // Thin lines go on where the thick ones stop and leave 34 free around the dot.
    AddLines(picture, 176, 34, 3);
    auto& dot = Ui::AddBox(picture, "dot", {.fill = Colour::FromHex("#F0643A"), .radius = 5});
    dot.takesPointer = false;
    dot.Owner().Get<Rect>()->Sized(10, 10);
    scope.m_Scopes = {picture};
}

}  // namespace

void AddWeaponHud(SceneObject& page, SceneObject& controls) {
    AddScope(page, controls);
    AddCharge(page);
    AddRounds(page);
}

}  // namespace Velmora
