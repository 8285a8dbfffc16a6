#include "content/town/CasinoParts.h"

#include <array>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/town/DeviceScreen.h"
#include "engine/render/Material.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Casino/CasinoUIManager.h"
#include "legacy/Game/Casino/ChipStack.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Template;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using Engine::Vec3;

Engine::Wording Text(const char* entry) { return {"Casino", entry}; }

struct ChipColour {
    const char* main;
    const char* onScreen;
};
constexpr std::array<ChipColour, 6> ChipColours{{{"white", "#F8F3E9"},
                                                 {"sky", "#86B9DB"},
                                                 {"mustard", "#EDB344"},
                                                 {"coral", "#E8705A"},
                                                 {"plum", "#82507A"},
                                                 {"charcoal", "#4C4C58"}}};

const Template& ChipTemplate(std::size_t kind) {
    static const auto make = [](std::size_t index) {
        return Template("Chip " + std::to_string(index), [index](SceneObject& object) {
            const char* colour = ChipColours[index].main;
            AddModel(object, "blackjack/chip", {}, 0, Cloth(colour, index == 0 ? "sand" : "cream"))
                .SetLocalScale(1.25f);
        });
    };
    static const std::array<Template, ChipColours.size()> chips{make(0), make(1), make(2), make(3), make(4), make(5)};
    return chips[kind];
}

}  // namespace

Casino::ChipStack& CasinoParts::AddChipStack(SceneObject& parent, Vec3 place, std::initializer_list<int> values) {
    auto& stack = AddPoint(parent, "chips", place).Add<Casino::ChipStack>();
    stack.chipHeight = 0.0125f;
    std::size_t kind = 0;
    for (const int value : values) stack.kinds.push_back({value, &ChipTemplate(kind++)});
    return stack;
}

Engine::Button& CasinoParts::AddChipButton(SceneObject& row, std::size_t kind, int value) {
    constexpr float Size = 60, Rim = 7;
    const std::string worth = value >= 1000 ? std::to_string(value / 1000) + "K" : std::to_string(value);
    auto& button = Ui::AddButton(row, "chip " + std::to_string(value), ControlStyle::Tool, "");
    button.Owner().Get<Rect>()->Sized(Size, Size);
    button.cornerRadius = Size / 2;
    const auto fill = Engine::Colour::FromHex(ChipColours[kind].onScreen);
    const auto disc = [&](const char* name, Engine::Colour colour, float margin) {
        auto& box = Ui::AddBox(button.Owner(), name, {.fill = colour, .radius = Size / 2 - margin});
        box.takesPointer = false;
        box.Owner().Get<Rect>()->Fill(margin);
        box.Owner().Add<Engine::StackItem>().ignored = true;
    };
    disc("rim", fill, 4);
    disc("ring", {1, 1, 1, 0.85f}, 4 + Rim);
    disc("middle", fill, 4 + Rim + 2);
    auto& label = Ui::AddLabel(button.Owner(), "value", worth, 17, kind < 3 ? "text" : "textOnDark");
    label.takesPointer = false;
    label.align = Engine::Align::Centre;
    label.Owner().Get<Rect>()->Fill();
    label.Owner().Add<Engine::StackItem>().ignored = true;
    return button;
}

SceneObject& CasinoParts::AddChipRow(SceneObject& parent) {
    auto& row = AddBubble(parent, "selector", "hud");
    row.Get<Stack>()->across = Stack::Place::Middle;
    return row;
}

Casino::CasinoUIManager& CasinoParts::AddMoneyStatus(const DeviceScreen& screen) {
    auto& status = screen.page.Add<Casino::CasinoUIManager>();
    status.winColor = Theme::GetColour("positiveOnDark");
    status.loseColor = Theme::GetColour("dangerOnDark");
    auto& bubble = AddBubble(screen.page, "change", "hud");
    bubble.Get<Rect>()->At({0, 1}, {Theme::GetSize("space.screenEdge"), -82}).Sized(0, 52);
    bubble.SetActive(false);
    status.uiGroup = bubble;
    status.changeImage = Ui::AddIcon(bubble, "arrow", "up", 22);
    status.moneyText = Ui::AddLabel(bubble, "text", "", 20, "textOnDark");
    return status;
}

Engine::Label& CasinoParts::AddFigure(SceneObject& parent, const char* word) {
    auto& column = Ui::Column(parent, word, 0);
    column.Get<Rect>()->Sized(86, 60);
    Ui::AddLabel(column, "word", Text(word), 16, "textOnDarkMuted", false);
    return Ui::AddLabel(column, "figure", "0", 22, "textOnDark");
}

SceneObject& CasinoParts::AddDarkRow(SceneObject& page, const char* name, Vec2 corner, Vec2 offset, float height) {
    auto& row = AddBubble(page, name, "hud");
    row.Get<Rect>()->At(corner, offset).Sized(0, height);
    row.Get<Stack>()->across = Stack::Place::Middle;
    return row;
}

Engine::Button& CasinoParts::AddAction(SceneObject& row, const char* entry, const char* icon, ControlStyle style,
                                       Vec2 size) {
    auto& button = Ui::AddButton(row, entry, style, Text(entry), icon);
    button.Owner().Get<Rect>()->Sized(size.x, size.y);
    ScreenParts::AddClickSound(button);
    return button;
}

}  // namespace Velmora
