/*
 * Builds the sponsor's full-screen card and its banner, and runs the card's countdown. Open
 * creates the screen, sets the kind and has Build lay it out; then OnFrame lowers `left` and
 * ShowTime brings ring, number and note in line with it. Close takes the card away and tells
 * listeners whether `left` had run out, which decides on a reward.
 */
#include "engine/services/SponsorCard.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"

namespace Engine {
namespace {

constexpr int BannerOrder = 900, CardOrder = 1000;

Wording Word(const char* entry) { return {"General", entry}; }

BoxStyle Filled(std::string_view colour, float radius = 0) {
    return {.fill = Theme::GetColour(colour), .radius = radius};
}

Label& AddLine(SceneObject& parent, std::string name, const Wording& text, float size, std::string_view colour,
               bool bold = true) {
    auto& label = Ui::AddLabel(parent, std::move(name), text, size, colour, bold);
    label.align = Align::Centre;
    return label;
}

/// The sponsor's shop window: a row of what it would sell.
void AddPicture(SceneObject& parent) {
    auto& picture = Ui::AddBox(parent, "picture", Filled("accent", Theme::GetSize("radius.card"))).Owner();
    picture.Get<Rect>()->Sized(0, 190);
    auto& row = Ui::Row(picture, "goods", 30);
    row.Get<Rect>()->Fill();
    row.Get<Stack>()->along = Stack::Place::Middle;
    Ui::AddIcon(row, "hat", "garment-hat", 84, "surfaceRaised");
    Ui::AddIcon(row, "coat", "garment-coat", 132, "wallpaper");
    Ui::AddIcon(row, "bag", "garment-bag", 84, "surfaceRaised");
}

}  // namespace

SponsorCard& SponsorCard::Open(Kind kind) {
    auto& screen = Ui::AddScreen("advertisement", CardOrder);
    screen.KeepAcrossScenes();
    auto& card = screen.Add<SponsorCard>();
    // Must come before Build, which reads the kind to show or hide the note; until then the card
    // counts as an interstitial.
    card.kind = kind;
    card.Build();
    return card;
}

SceneObject& SponsorCard::AddBanner() {
    auto& screen = Ui::AddScreen("advertisement banner", BannerOrder);
    screen.KeepAcrossScenes();
    auto& strip = Ui::AddBox(screen, "strip", Filled("surfaceRaised", Theme::GetSize("radius.small"))).Owner();
    strip.Get<Rect>()->At({0.5f, 0}, {0, 8}).Sized(460, 52);
    auto& row = Ui::Row(strip, "row", 12);
    row.Get<Rect>()->Fill();
    row.Get<Stack>()->along = Stack::Place::Middle;
    Ui::AddIcon(row, "icon", "garment-coat", 36, "surfaceRaised");
    Ui::AddLabel(row, "name", Word("Sponsor name"), 20);
    Ui::AddLabel(row, "slogan", Word("Advertisement"), 16, "textMuted", false);
    // The caller gets the whole screen rather than the strip, and has to destroy it to remove the
    // banner.
    return screen;
}

void SponsorCard::Build() {
    auto& screen = Owner();
    Ui::AddBox(screen, "ground", Filled("surfaceDark")).Owner().Get<Rect>()->Fill();

    auto& panel = Ui::AddPanel(screen, "panel", false).Owner();
    panel.Get<Rect>()->Sized(600, 470);
    auto& column = Ui::Column(panel, "column", 14);
    column.Get<Rect>()->Fill(28);
    column.Get<Stack>()->along = Stack::Place::Middle;
    AddPicture(column);
    AddLine(column, "name", Word("Sponsor name"), 44, "text");
    AddLine(column, "slogan", Word("Sponsor slogan"), 20, "textMuted", false);
    note = AddLine(column, "note", "", 18, "positive");
    // Interstitials have the note as well, but hidden, and ShowTime leaves its text alone.
    note->Owner().SetActive(kind == Kind::Rewarded);
    auto& close = Ui::AddButton(column, "close advertisement", ControlStyle::Plain, Word("Close"), "close");
    close.OnClick.Add(this, &SponsorCard::Close);
    close.key = KeyCode::Escape;  // or it would close what lies below

    auto& kindLabel = Ui::AddLabel(screen, "kind", Word("Advertisement"), 18, "textOnDarkMuted");
    kindLabel.Owner().Get<Rect>()->At({0, 1}, {28, -24});
    auto& clock = Ui::AddObject(screen, "clock");
    clock.Get<Rect>()->At({1, 1}, {-24, -24}).Sized(64, 64);
    ring = clock.Add<Ring>();
    ring->colour = Theme::GetColour("accent");
    seconds = AddLine(clock, "seconds", "", 26, "textOnDark");
    seconds->Owner().Get<Rect>()->Fill();

    if (Localisation::Selected().rightToLeft) Ui::Mirror(screen);
    // Fills in the first number before any frame has run. It uses ring, seconds and note, so all
    // three must exist by now.
    ShowTime();
}

void SponsorCard::OnFrame() {
    // The step that takes `left` to zero or below still reaches ShowTime, which shows the end;
    // later frames have nothing to change.
    if (left <= 0) return;
    left -= Time::UnscaledDelta();
    ShowTime();
}

void SponsorCard::ShowTime() {
    const bool over = left <= 0;
    // Rounded up, so that 4.2 seconds left reads 5 and 0.3 reads 1, and 0 appears just when the
    // countdown is over. A long frame can take `left` well below zero, hence the max.
    const auto number = std::to_string(static_cast<int>(std::ceil(std::max(left, 0.0f))));
    ring->fillAmount = std::clamp(left / Countdown, 0.0f, 1.0f);
    ring->Owner().SetActive(!over);
    seconds->SetText(number);
    if (kind != Kind::Rewarded) return;
    // The number belongs to the waiting text alone, since + binds tighter than the choice.
    note->SetText(over ? Word("Reward earned") : Word("Reward in") + " " + number);
}

void SponsorCard::Close() {
    // A second call does nothing, so listeners hear of one end per card.
    if (Owner().IsBeingDestroyed()) return;
    Owner().Destroy();
    Owner().SetActive(false);  // gone before the game goes on
    // Comes last, when the object already counts as being destroyed, so that a listener can open
    // the next card. Closing with 0.3 seconds left reports false.
    OnClosed(left <= 0);
}

}  // namespace Engine
