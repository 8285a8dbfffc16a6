/*
 * Makes the chips and screen parts that the casino's games share. One index, the kind, runs
 * through the chip code: it picks the colours of a model, a template and a button, so a chip on
 * screen matches the one on the table. ChipTemplate keeps ready-made templates, and AddChipStack
 * hands them out by pointer. The screen functions build widgets under a given parent and return
 * the one that the caller links to its own UI. KeepStakes stands apart and ties a table to saved
 * games.
 */
#include "content/town/CasinoParts.h"

#include <array>
#include <deque>
#include <string>

#include "casino-kits/roulette/GhostStack.h"
#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/town/DeviceScreen.h"
#include "engine/render/Material.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/SaveableObject.h"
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

constexpr float ChipSize = 1.25f, ChipHeight = 0.0125f;

// `main` is a name for Cloth and colours solid chips; `onScreen` is a hex colour for buttons and
// ghosts.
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

// `kind` isn't checked and must be 0 to 5. Ghosts take their alpha from GhostStack, so they stay
// as see-through as the ghosts drawn there.
std::shared_ptr<Engine::Material> LookOf(std::size_t kind, CasinoParts::ChipLook look) {
    const auto& [main, onScreen] = ChipColours[kind];
    if (look == CasinoParts::ChipLook::Solid) return Cloth(main, kind == 0 ? "sand" : "cream");
    return Hologram(Engine::Colour::FromHex(onScreen).WithAlpha(Casino::GhostStack::ghostColor.a));
}

}  // namespace

const Template& CasinoParts::ChipTemplate(std::size_t kind, ChipLook look) {
    // Built once, on the first call: the six solid kinds, then the same six as ghosts, named "Chip
    // 0" to "Chip 11". Because `made` is static, pointers to its templates stay valid after the
    // call, which AddChipStack needs.
    static const auto made = [] {
        std::deque<Template> all;
        for (const auto each : {CasinoParts::ChipLook::Solid, CasinoParts::ChipLook::Ghost}) {
            for (std::size_t i = 0; i < ChipColours.size(); ++i) {
                all.emplace_back("Chip " + std::to_string(all.size()), [i, each](SceneObject& object) {
                    AddModel(object, "blackjack/chip", {}, 0, LookOf(i, each)).SetLocalScale(ChipSize);
                });
            }
        }
        return all;
    }();
    // Ghosts come after the six solid ones, so kind 2 as a ghost is 2 + 6 = 8.
    return made[kind + (look == CasinoParts::ChipLook::Ghost ? ChipColours.size() : 0)];
}

void CasinoParts::AddChips(SceneObject& parent, Vec3 place, std::size_t kind, int count) {
    for (int i = 0; i < count; ++i) {
        // Each chip lies one chip height above the last and is turned by 31 more, so the pile
        // looks stacked by hand: the fourth is 0.0375 up and turned by 93.
        auto& chip = AddModel(parent, "blackjack/chip", place + Vec3(0, ChipHeight * static_cast<float>(i), 0),
                              static_cast<float>(i * 31), LookOf(kind, ChipLook::Solid));
        chip.SetLocalScale(ChipSize);
    }
}

Casino::ChipStack& CasinoParts::AddChipStack(SceneObject& parent, Vec3 place, std::initializer_list<int> values,
                                             ChipLook look) {
    auto& stack = AddPoint(parent, "chips", place).Add<Casino::ChipStack>();
    stack.chipHeight = ChipHeight;
    std::size_t kind = 0;
    // The position in `values` is the kind, so the list must not be longer than the six colours.
    for (const int value : values) stack.kinds.push_back({value, &ChipTemplate(kind++, look)});
    return stack;
}

Engine::Button& CasinoParts::AddChipButton(SceneObject& row, std::size_t kind, int value) {
    constexpr float Size = 60, Mark = 3, Margin = 6, Rim = 7;
    const std::string worth = value >= 1000 ? std::to_string(value / 1000) + "K" : std::to_string(value);
    auto& button = Ui::AddButton(row, "chip " + std::to_string(value), ControlStyle::Tool, "");
    button.Owner().Get<Rect>()->Sized(Size, Size);
    button.cornerRadius = Size / 2;
    const auto fill = Engine::Colour::FromHex(ChipColours[kind].onScreen);
    // The radius shrinks with the margin, which keeps the discs round and concentric: 27, 24, 17
    // and 15. They let the pointer through to the button and are left out of its stack layout,
    // which would otherwise set them side by side.
    const auto disc = [&](const char* name, Engine::Colour colour, float margin) {
        auto& box = Ui::AddBox(button.Owner(), name, {.fill = colour, .radius = Size / 2 - margin});
        box.takesPointer = false;
        box.Owner().Get<Rect>()->Fill(margin);
        box.Owner().Add<Engine::StackItem>().ignored = true;
    };
    disc("gap", Theme::GetColour("surfaceDark"), Mark);  // else the white chip would hide that it is chosen
    disc("rim", fill, Margin);
    disc("ring", {1, 1, 1, 0.85f}, Margin + Rim);
    disc("middle", fill, Margin + Rim + 2);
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

// The id is made from the name at this moment, so the table needs its final name before the call,
// and two tables must not share one. Place and rotation aren't saved: they come from the code that
// builds the room. AddGame calls this before it adds the game.
void CasinoParts::KeepStakes(SceneObject& table) {
    auto& saved = table.Add<Trekmont::SaveableObject>();
    saved.SetGuid(Trekmont::Guid::Of(table.name));
    saved.dontDestroy = true;
    saved.m_SavePosition = saved.m_SaveRotation = false;
}

}  // namespace Velmora
