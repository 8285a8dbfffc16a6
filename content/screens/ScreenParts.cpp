/*
 * Builds the shared pieces of the game's screens, from a bare canvas up to a dialog with two
 * answers, as objects hung under a parent that the caller hands in. The larger pieces stand on the
 * smaller: AddQuestion and AddNotice go through AddSentence, that through AddDialog, and that
 * through AddCard, so a margin changed in the card shifts what lies inside the dialogs. Nothing is
 * kept here between calls; the results are references to objects in the scene, which the caller
 * fills or listens to.
 */
#include "content/screens/ScreenParts.h"

#include <algorithm>
#include <cctype>

#include "content/screens/Answer.h"
#include "content/screens/HudParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ButtonAudioPlayerUI.h"
#include "framework/UISystem/PanelAnimator.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "framework/UISystem/SafeArea.h"

namespace Velmora {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using Trekmont::UISystem::PanelUI;

namespace {

Engine::Wording Text(std::string_view entry) { return Engine::Wording("Menu", std::string(entry)); }

std::string NameOf(std::string_view entry) {
    std::string name(entry);
    // The letter is taken as unsigned char because tolower is undefined for negative values, which
    // a plain char can hold outside ASCII. Spaces stay, so "Full screen" becomes "full screen".
    std::ranges::transform(name, name.begin(), [](unsigned char letter) { return std::tolower(letter); });
    return name;
}

/// The title, and the button that closes what it stands on.
Engine::Button& AddHeader(SceneObject& column, const char* name, std::string_view title) {
    auto& header = Ui::Row(column, "header", 16);
    header.Get<Rect>()->Sized(0, 56);
    auto& text = ScreenParts::AddText(header, title, Theme::GetSize("type.size.heading"));
    text.smallestSize = 20;
    // The title takes the spare width of the row, which pushes the close button to the far end.
    text.Owner().Add<Engine::StackItem>().grow = 1;
    return ScreenParts::AddIconButton(header, "close " + std::string(name), "close");
}

// Makes the dialog that AddNotice and AddQuestion share. The extra height is added to the card and
// kept free again below the text, so the sentence has the same room in both. Of the 208, the
// card's insets take 24 + 28, the header 56 and the gap 20, which leaves 80 for the text.
ScreenParts::Dialog AddSentence(SceneObject& canvas, const char* name, std::string_view title, std::string_view text,
                                float roomBelow) {
    const auto dialog = ScreenParts::AddDialog(canvas, name, title, {600, 208 + roomBelow});
    auto& label = ScreenParts::AddText(dialog.content, text, 20, "textOnDark", false);
    label.wraps = true;
    label.alignVertical = Engine::AlignVertical::Top;
    label.Owner().Get<Rect>()->Fill(0, 0, 0, roomBelow);
    return dialog;
}

}  // namespace

SceneObject& ScreenParts::AddCanvas(SceneObject& parent, const char* name, int order) {
    auto& object = parent.AddChild(name);
    object.Add<Engine::Canvas>().order = order;
    object.Add<Trekmont::UISystem::RightToLeftMirror>();
    return object;
}

SceneObject& ScreenParts::AddPage(SceneObject& canvas) {
    auto& page = Ui::AddObject(canvas, "page");
    page.Add<Trekmont::UISystem::SafeArea>();
    return page;
}

Engine::Label& ScreenParts::AddText(SceneObject& parent, std::string_view entry, float size, std::string_view colour,
                                    bool bold) {
    return Ui::AddLabel(parent, "text", Text(entry), size, colour, bold);
}

Engine::Button& ScreenParts::AddButton(SceneObject& parent, ControlStyle style, std::string_view entry,
                                       std::string_view icon) {
    auto& button = Ui::AddButton(parent, NameOf(entry), style, Text(entry), icon);
    Ui::LabelOf(button).smallestSize = 16;
    AddClickSound(button);
    return button;
}

Engine::Button& ScreenParts::AddIconButton(SceneObject& parent, std::string name, std::string_view icon) {
    auto& button = Ui::AddButton(parent, std::move(name), ControlStyle::Dark, "", icon);
    button.Owner().Get<Rect>()->Sized(52, 52);
    // The cap is put on here, but the key is not: AddDialog sets Escape on its close button
    // itself, and other callers must do the same if the button is to answer to a key.
    AddEscapeCap(button);
    AddClickSound(button);
    return button;
}

void ScreenParts::AddClickSound(Engine::Button& button) {
    auto& sounds = button.Owner().Add<Trekmont::UISystem::ButtonAudioPlayerUI>();
    sounds.m_OnClickAudio = {"button"};
    sounds.hoverSound = HoverSound();
}

/// A mere breath: the pointer passes many buttons on its way.
Trekmont::SoundPlayer ScreenParts::HoverSound() {
    Trekmont::SoundPlayer breath{"tab"};
    breath.m_Volume = 0.12f;
    breath.m_Pitch = 1.5f;
    return breath;
}

void ScreenParts::HideWhileShown(SceneObject& hud, PanelUI& panel) {
    // The group is looked up once and dereferenced unchecked, so a CanvasGroup must already be
    // there for the lookup from the HUD object to find. The listener keeps a reference to it, so
    // the group has to live as long as the panel can still be toggled.
    auto& view = *hud.GetInParents<Engine::CanvasGroup>();
    panel.onToggled.Add(&panel, [&view](bool shown) {
        view.alpha = shown ? 0.0f : 1.0f;
        // An invisible view would still catch the pointer over the panel, so both values change
        // together.
        view.blocksPointer = !shown;
    });
}

ScreenParts::Side ScreenParts::AddSide(SceneObject& page) {
    constexpr float Width = 408, Margin = 40;
    const float bleed = Theme::GetSize("space.phoneSideInset");  // the cloth goes on below the notch
    Engine::BoxStyle cloth;
    cloth.fill = Theme::GetColour("surfaceDark");
    cloth.shadow = Theme::GetColour("shadow.panel");
    cloth.shadowSoftness = Theme::GetSize("shadow.panel.soft");
    auto& frame = Ui::AddObject(page, "side");
    auto& place = frame.Get<Rect>()->Fill();
    // Fill stretches the frame over the page; drawing the right anchor and the pivot to the left
    // edge then leaves a strip of fixed width that still runs the full height.
    place.anchorMax.x = place.pivot.x = 0;
    place.size.x = Width;
    // Negative insets push the cloth past the frame on the left, top and bottom. The right edge
    // stays at 0, where the stitches run.
    Ui::AddBox(frame, "cloth", cloth).Owner().Get<Rect>()->Fill(-bleed, -bleed, 0, -bleed);

    auto& stitches = Ui::AddObject(frame, "stitches").Add<Engine::Stitches>();
    stitches.colour = Theme::GetColour("accent").WithAlpha(0.6f);
    stitches.takesPointer = false;
    // Leaves a strip 3 wide near the right edge: 408 less 400 on the left and 5 on the right.
    stitches.Owner().Get<Rect>()->Fill(Width - 8, 4, 5, 4);

    auto& column = Ui::Column(frame, "menu", 16);
    column.Get<Rect>()->Fill(Margin, Margin, Margin, Margin * 0.6f);
    return {frame, column};
}

ScreenParts::Card ScreenParts::AddSmallPanel(SceneObject& parent, const char* name, std::string_view title) {
    auto& panel = Ui::AddPanel(parent, name).Owner();
    panel.Get<Rect>()->Sized(560, 0);
    auto& stack = panel.Add<Engine::Stack>();
    // The height given above is 0 because the stack sets it from the header and content.
    stack.fits = true;
    stack.spacing = 18;
    stack.Padding(24).top = 16;
    auto& close = AddHeader(panel, name, title);
    return {panel, Ui::Column(panel, "content", 12), close};
}

ScreenParts::Card ScreenParts::AddCard(SceneObject& canvas, const char* name, std::string_view title, Vec2 size) {
    auto& root = Ui::AddBox(canvas, name, {.fill = Theme::GetColour("scrim")}).Owner();
    root.Get<Rect>()->Fill();
    // AddDialog looks this object up by the name "card", so the two must be renamed together.
    auto& panel = Ui::AddPanel(root, "card").Owner();
    panel.Get<Rect>()->Sized(size.x, size.y);
    auto& column = Ui::Column(panel, "column", 20);
    column.Get<Rect>()->Fill(32, 24, 32, 28);

    auto& close = AddHeader(column, name, title);
    auto& content = Ui::AddObject(column, "content");
    // The content takes the height that the header leaves over.
    content.Add<Engine::StackItem>().grow = 1;
    return {root, content, close};
}

ScreenParts::Dialog ScreenParts::AddDialog(SceneObject& canvas, const char* name, std::string_view title, Vec2 size) {
    const auto card = AddCard(canvas, name, title, size);
    auto& group = card.root.Add<Engine::CanvasGroup>();
    // The dialog starts unseen and lets the pointer through, although its object is active and its
    // scrim covers the canvas.
    group.alpha = 0;
    group.blocksPointer = false;
    auto& panel = card.root.Add<PanelUI>();
    auto& animator = card.root.Add<Trekmont::UISystem::PanelAnimator>();
    // The animator is given the card and not the root, which also holds the scrim.
    animator.m_Content = card.root.Find("card")->Get<Rect>();
    panel.m_Animator = animator;
    panel.m_ShowAudio = {"popup"};
    card.close.key = Engine::KeyCode::Escape;
    card.close.OnClick.Add(&panel, [&panel] { panel.Show(false); });
    return {panel, card.content};
}

Trekmont::UISystem::PanelUI& ScreenParts::AddNotice(SceneObject& canvas, const char* name, std::string_view title,
                                                    std::string_view text) {
    return AddSentence(canvas, name, title, text, 0).panel;
}

ScreenParts::Question ScreenParts::AddQuestion(SceneObject& canvas, const char* name, const QuestionTexts& texts) {
    const auto dialog = AddSentence(canvas, name, texts.title, texts.text, 76);
    // Taken before the answers are added, while the sentence is the one label in the content;
    // afterwards the search could meet a button's label.
    auto& text = *dialog.content.GetInChildren<Engine::Label>();
    auto& row = Ui::Row(dialog.content, "answers", 14);
    // Starts below the 80 of the text and fills the 76 that were asked for as extra height.
    row.Get<Rect>()->Fill(0, 80, 0, 0);
    const auto answer = [&](ControlStyle style, std::string_view entry) -> Engine::Button& {
        auto& button = AsAnswer(AddButton(row, style, entry));
        // The panel is captured by itself because the local dialog is gone by the time a button is
        // pressed.
        button.OnClick.Add(&dialog.panel, [&panel = dialog.panel] { panel.Show(false); });
        return button;
    };
    auto& no = answer(ControlStyle::Dark, texts.no);
    return {dialog.panel, text, no, answer(ControlStyle::Primary, texts.yes)};
}

}  // namespace Velmora
