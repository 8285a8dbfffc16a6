/*
 * Shows the list of letters beside the chosen one. Select does most of the work: it marks a letter
 * as read, fills the texts, aims the button below and refreshes the list. Rows are filled by Fill,
 * and their clicks lead back to Select. Letters are known here only by their index, which has to
 * move along when a new one arrives.
 */
#include "legacy/Game/Computer/MailUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Computer/ComputerUISystemManager.h"
#include "legacy/Game/Computer/MailManager.h"
#include "legacy/Game/Computer/MailRow.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Wording;

namespace {

// Days are counted from 0 but shown from 1, so a letter of day 0 says 1.
Wording Day(const Letter& letter) { return {"Mail", "Day", {std::to_string(letter.day + 1)}}; }

}  // namespace

void MailUI::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
}

void MailUI::OnEnable() {
    WhileEnabled(Velmora::EventManager::NewMailArrived, [this] {
        ++selected;  // the open letter has moved down
        Refresh();
    });
}

// May be asked before the MailManager has woken; then there is no news.
bool MailUI::HasNews() const { return MailManager::Instance && MailManager::Instance->HasUnread(); }

void MailUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    // The newest letter is opened at once, and so counts as read. It also puts right an index left
    // from last time.
    Select(0);
}

void MailUI::Select(int entry) {
    selected = entry;
    // The index must be valid, as at() throws otherwise. MailManager starts with one letter and
    // drops one only when it has more than 40.
    auto& letter = *MailManager::Instance->Letters().at(static_cast<std::size_t>(entry));
    MailManager::Instance->Read(letter);
    subjectText->SetText(letter.Subject());
    letterText->SetText(letter.Text());
    dayText->SetText(Day(letter));
    const bool looksForHouses = letter.kind == Letter::Kind::Welcome;
    followButton->SetText({"Office", looksForHouses ? "Web" : "MyRentedHouses"});
    // Set anew for each letter, since the target depends on its kind: the adverts for a Welcome,
    // the rented houses for all others.
    followButton->OnClick.Set(this, [this, looksForHouses] {
        auto& computer = *Owner().GetInParents<ComputerUISystemManager>();
        if (looksForHouses) computer.OpenAdvertsPanel();
        else computer.OpenRentedHouseList();
    });
    // Comes last, so that the rows are filled when the letter is already read and selected.
    Refresh();
}

void MailUI::Refresh() { list->SetCount(MailManager::Instance->Letters().size()); }

void MailUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& letter = *MailManager::Instance->Letters().at(static_cast<std::size_t>(entry));
    const auto& shown = *row.Get<MailRow>();
    shown.subjectText->SetText(letter.Subject());
    shown.dayText->SetText(Day(letter));
    shown.unread->SetActive(!letter.isRead);
    shown.button->SetSelected(entry == selected);
    // The index is captured by value, so each row selects its own entry.
    shown.button->OnClick.Set(this, [this, entry] { Select(entry); });
}

}  // namespace Hollwick
