#include "content/camp/WeaponHud.h"

#include "content/screens/ActionKeyMaker.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Wieldables/Firearms/AmmoUI.h"
#include "framework/Wieldables/Firearms/ChargeUI.h"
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
    auto& rounds = page.Add<AmmoUI>();
    rounds.m_Button = key.button;
    rounds.m_KeyHint = key.Owner().Get<KeyCap>()->Face();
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
    charge.m_ChargeFillImage = ring;
    charge.m_FillGradient.keys = {{0, Theme::GetColour("textOnDark")},
                                  {0.6f, Theme::GetColour("accent")},
                                  {0.98f, Theme::GetColour("accent")},
                                  {1, Theme::GetColour("positiveOnDark")}};
}

void AddLine(SceneObject& glass, Engine::Vec2 size, Engine::Vec2 from) {
    auto& line = Ui::AddBox(glass, "line", {.fill = Colour::FromHex("#241C2B")});
    line.takesPointer = false;
    line.Owner().Get<Rect>()->Sized(size.x, size.y);
    line.Owner().Get<Rect>()->anchoredPosition = from;
}

/// A round view in the dark, however wide the screen is.
void AddScope(SceneObject& page) {
    constexpr float Glass = 620, Dark = 1100;
    auto& object = Ui::AddObject(page, "scope");
    object.SetSiblingIndex(0);
    object.Get<Rect>()->Sized(Glass + 2 * Dark, Glass + 2 * Dark);
    auto& scope = page.Add<ScopeUI>();
    scope.m_CanvasGroup = AddHidden(object);

    auto& picture = Ui::AddObject(object, "glass");
    picture.Get<Rect>()->Fill();
    auto& tube = picture.Add<Engine::Ring>();
    tube.colour = tube.track = Colour::FromHex("#17121C");
    tube.width = Dark;
    tube.takesPointer = false;
    constexpr float Thick = 3, Long = 190, Out = Glass / 2 - Long / 2;
    AddLine(picture, {Long, Thick}, {-Out, 0});
    AddLine(picture, {Long, Thick}, {Out, 0});
    AddLine(picture, {Thick, Long}, {0, -Out});
    AddLine(picture, {1.5f, 90}, {0, 0});
    AddLine(picture, {90, 1.5f}, {0, 0});
    scope.m_Scopes = {picture};
}

}  // namespace

void AddWeaponHud(SceneObject& page) {
    AddScope(page);
    AddCharge(page);
    AddRounds(page);
}

}  // namespace Velmora
