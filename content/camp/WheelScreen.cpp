#include "content/camp/WheelScreen.h"

#include <string>

#include "content/camp/PackParts.h"
#include "content/camp/SlotParts.h"
#include "content/camp/Stations.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"
#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"
#include "framework/UISystem/PanelUI.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {
namespace {

using Engine::KeyCode;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using namespace Trekmont::UISystem;

constexpr float Size = 600, Hole = 240;

Engine::Wedge& AddWedge(SceneObject& wheel, float middle, float size, const Engine::WedgeStyle& style) {
    auto& wedge = Ui::AddObject(wheel, "wedge").Add<Engine::Wedge>();
    wedge.Owner().Get<Rect>()->Sized(size, size);
    wedge.takesPointer = false;
    wedge.style = style;
    wedge.style.from += middle;
    wedge.style.to += middle;
    return wedge;
}

WheelSlotUI& AddSlot(SceneObject& wheel, int index) {
    constexpr float Share = 1.0f / BeltSize;
    const float middle = -Share * static_cast<float>(index);
    auto& ground =
        AddWedge(wheel, middle, Size, {.from = -Share / 2, .to = Share / 2, .width = 176, .gap = 8, .radius = 6});
    auto& held =
        AddWedge(wheel, middle, Hole + 32, {.from = -Share * 0.33f, .to = Share * 0.33f, .width = 6, .radius = 3});
    held.colour = Theme::GetColour("selectedOnDark");

    auto& object = Ui::AddObject(wheel, "slot " + std::to_string(index + 1));
    auto& slot = object.Add<WheelSlotUI>();
    FillSlot(slot);
    const Vec2 way = Engine::FromEuler({0, 0, -360 * middle}) * Engine::Vec3(0, 1, 0);
    object.Get<Rect>()->At(Vec2(0.5f), way * (Size + Hole) / 4.0f).Sized(110, 110);
    slot.m_Ground = ground;
    slot.m_SelectionGraphic = held;
    return slot;
}

ItemInspectorUI& AddMiddle(SceneObject& wheel) {
    auto& disc =
        Ui::AddBox(wheel, "middle", {.fill = Theme::GetColour("surfaceDark").WithAlpha(0.96f), .radius = Hole / 2});
    disc.Owner().Get<Rect>()->Sized(Hole, Hole);
    auto& lines = Ui::Column(disc.Owner(), "lines", 6);
    lines.Get<Rect>()->Sized(190, 150);
    lines.Get<Engine::Stack>()->along = Engine::Stack::Place::Middle;
    const auto add = [&lines](float size, const char* colour, bool bold) -> Engine::Label& {
        auto& label = Ui::AddLabel(lines, "text", "", size, colour, bold);
        label.align = Engine::Align::Centre;
        return label;
    };
    auto& texts = disc.Owner().Add<ItemInspectorUI>();
    texts.m_InspectorPanel = lines;
    texts.m_NameText = add(25, "textOnDark", true);
    texts.m_NameText->smallestSize = 17;
    texts.m_DescriptionText = add(16, "textOnDarkMuted", false);
    texts.m_DescriptionText->wraps = true;
    texts.m_WeightText = add(16, "textOnDarkMuted", true);
    return texts;
}

}  // namespace

void AddWheelScreen(SceneObject& screen, SceneObject& hud) {
    auto& canvas = ScreenParts::AddCanvas(screen, "wheel", 20);
    auto& root = Ui::AddObject(canvas, "root");
    root.Get<Rect>()->Fill();
    root.Add<Engine::CanvasGroup>().alpha = 0;
    Ui::AddBox(root, "shade", {.fill = Theme::GetColour("scrim")}).Owner().Get<Rect>()->Fill();
    auto& button = root.Add<Engine::Button>();
    button.key = KeyCode::Tab;

    auto& wheel = Ui::AddObject(root, "circle");
    wheel.Get<Rect>()->Sized(Size, Size);
    wheel.Add<Engine::CanvasGroup>().blocksPointer = false;
    auto& view = root.Add<ItemWheelUI>();
    view.m_ContainerName = "Belt";
    view.m_Panel = root.Add<PanelUI>();
    view.m_Page = button;
    view.m_Sensitivity = 20;
    for (int i = 0; i < BeltSize; ++i) view.m_WheelSlots.emplace_back(AddSlot(wheel, i));
    view.m_Texts = AddMiddle(wheel);
    PackParts::HideWhileShown(hud, *view.m_Panel);

    auto& key = ActionKeyMaker::AddApart(hud, {"Tools", "wheel"}, KeyCode::Tab);
    key.Owner().Get<Rect>()->At({1, 1}, {-24, -276}).Sized(84, 80);
    key.OnDown.Add(&view, &ItemWheelUI::StartInspection);
    key.OnUp.Add(&view, &ItemWheelUI::LetGo);
}

}  // namespace Velmora
