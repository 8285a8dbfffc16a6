/*
 * Puts a file chooser on a screen of its own and runs it until a file is taken or the player gives
 * up. A new folder and a new kind both lead to Read, which lists the folder afresh and ends in
 * Mark; Mark refreshes the rows, asks Choice what would be taken now, and sets the accept button
 * by the answer. Whether it opens or saves hangs on settings.newName alone. Build has to run
 * before Enter, because Read writes into the labels, list and dropdown that Build makes.
 */
#include "engine/ui/FileBrowser.h"

#include <algorithm>
#include <utility>

#include "engine/app/Application.h"
#include "engine/core/EqualsIgnoreCase.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/text/Localisation.h"
#include "engine/text/TextShaping.h"
#include "engine/text/Utf8.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"

namespace Engine {
namespace {

constexpr int Order = 800;

/// Where the player was last, so that the second picture is found faster than the first.
Static<std::string> lastFolder;

// The dash and the folder icon are there until Fill sets the real ones. The smallest size set here
// is also what Shorten measures by.
const Template FileRow("FileRow", [](SceneObject& cell) {
    cell.Require<Rect>();
    auto& button = Ui::AddButton(cell, "file", ControlStyle::Row, "-", "folder");
    button.Owner().Get<Rect>()->Fill();
    auto& label = Ui::LabelOf(button);
    label.smallestSize = 14;
    label.Owner().Add<StackItem>().grow = 1;
});

BoxStyle Filled(std::string_view colour, float radius = 0) {
    return {.fill = Theme::GetColour(colour), .radius = radius};
}

Wording Word(const char* entry) { return {"Files", entry}; }

/// Names come from the disk in any script.
Wording AsWritten(const std::string& name) { return TextShaping::ToVisual(name); }

/// What fits into a row of a long name: its beginning, and the ending, in which photos of one day differ.
std::string Shorten(const std::string& name, const Label& label) {
    constexpr float Room = 240;
    constexpr int Ending = 10;
    // The width is measured at the label's full size and scaled down to its smallest: 340 at size
    // 20 counts as 238 at size 14, and fits.
    const auto fits = [&](const std::string& text) {
        return label.Measure(TextShaping::ToVisual(text)).x * label.smallestSize / label.fontSize <= Room;
    };
    std::size_t end = name.size();
    for (int i = 0; i < Ending; ++i) end = Utf8::Before(name, end);
    std::string shown = name;
    // The whole name is tried first, then one letter more is dropped before the ending each time:
    // "IMG_20240101_123456.jpg" becomes "IMG_20240101…123456.jpg". A name with nothing before its
    // ending stays whole.
    for (auto begin = end; begin > 0 && !fits(shown);) {
        begin = Utf8::Before(name, begin);
        shown = name.substr(0, begin) + "…" + name.substr(end);
    }
    return shown;
}

}  // namespace

FileBrowser& FileBrowser::Open(Settings settings) {
    auto& browser = Ui::AddScreen("file browser", Order).Add<FileBrowser>();
    // Build reads the title, shortcuts, filters and new name from here, so the settings must be in
    // place first.
    browser.settings = std::move(settings);
    browser.Build();
    Application::OnQuitRequested.Add(&browser, &FileBrowser::Close);  // it would cover the game's question
    browser.Enter(lastFolder->empty() ? Folder::Home() : Path(*lastFolder));
    return browser;
}

void FileBrowser::Build() {
    Ui::AddBox(Owner(), "scrim", Filled("scrim")).Owner().Get<Rect>()->Fill();
    auto& panel = Ui::AddPanel(Owner(), "panel", false).Owner();
    panel.Get<Rect>()->Sized(960, 640);
    auto& column = Ui::Column(panel, "column", 12);
    column.Get<Rect>()->Fill(24, 18, 24, 24);

    auto& head = Ui::Row(column, "head", 12);
    Ui::AddLabel(head, "title", settings.title, 28).Owner().Add<StackItem>().grow = 1;
    auto& close = Ui::AddButton(head, "give up", ControlStyle::Quiet, "", "close");
    close.OnClick.Add(this, &FileBrowser::Close);

    auto& way = Ui::Row(column, "way", 12);
    auto& up = Ui::AddButton(way, "folder above", ControlStyle::Plain, "", "up");
    // The parent of the root is the root itself, so at the top this only reads the folder again.
    up.OnClick.Add(this, [this] { Enter(folder.parent_path()); });
    place = Ui::AddLabel(way, "place", "", 18, "textMuted");
    place->smallestSize = 12;
    place->Owner().Add<StackItem>().grow = 1;

    auto& sides = Ui::Row(column, "sides", 16);
    sides.Add<StackItem>().grow = 1;
    sides.Get<Stack>()->across = Stack::Place::Stretch;
    BuildShortcuts(sides);
    auto& files = Ui::AddBox(sides, "files", Filled("surface", Theme::GetSize("radius.card"))).Owner();
    files.Add<StackItem>().grow = 1;
    list = Ui::AddLongList(files, "list", FileRow, {300, 56});
    list->Owner().Get<Rect>()->Fill(12);
    // The number is an index into entries, and holds only until the next Read.
    list->fill = [this](SceneObject& row, int entry) { Fill(row, entry); };
    note = Ui::AddLabel(files, "note", "", 20, "textMuted");
    note->align = Align::Centre;
    note->Owner().Get<Rect>()->Fill(24);

    BuildFooter(column);
    // Comes last, so that all the parts built above are there to be mirrored.
    if (Localisation::Selected().rightToLeft) Ui::Mirror(Owner());
}

void FileBrowser::BuildShortcuts(SceneObject& parent) {
    if (settings.shortcuts.empty()) return;
    auto& column = Ui::Column(parent, "shortcuts", 8);
    column.Get<Rect>()->Sized(220, 0);
    for (const auto& shortcut : settings.shortcuts) {
        auto& button = Ui::AddButton(column, "shortcut", ControlStyle::Quiet, shortcut.name, shortcut.icon);
        button.Owner().Get<Stack>()->along = Stack::Place::Start;
        Ui::LabelOf(button).smallestSize = 14;
        button.OnClick.Add(this, [this, to = shortcut.folder] { Enter(to); });
    }
}

void FileBrowser::BuildFooter(SceneObject& parent) {
    auto& footer = Ui::Row(parent, "footer", 12);
    if (Saves()) {
        name = Ui::AddInputField(footer, "name", Word("Name"));
        name->SetTextQuietly(settings.newName);
        // A typed name no longer stands for the marked row. Mark also checks the new text, so that
        // the button follows each change.
        name->OnChanged.Add(this, [this](const std::string&) { Mark(-1); });
        name->Owner().Add<StackItem>().grow = 1;
    }
    // Keeps the order of the filters, because Endings uses the dropdown's value as an index into
    // them.
    std::vector<Wording> kinds;
    for (const auto& filter : settings.filters) kinds.push_back(filter.name);
    kind = Ui::AddDropdown(footer, "kind", kinds);
    kind->OnChanged.Add(this, [this](int) { Read(); });
    // Without a name field nothing else in the footer would grow and push the buttons to its end.
    if (!Saves()) Ui::AddObject(footer, "gap").Add<StackItem>().grow = 1;
    auto& cancel = Ui::AddButton(footer, "cancel", ControlStyle::Plain, {"General", "Cancel"});
    cancel.OnClick.Add(this, &FileBrowser::Close);
    accept = Ui::AddButton(footer, "accept", ControlStyle::Primary, settings.action);
    accept->OnClick.Add(this, &FileBrowser::Accept);
}

void FileBrowser::Enter(Path target) {
    folder = Folder::NearestExisting(std::move(target));
    *lastFolder = folder.string();
    // A new folder starts at its top. A change of kind calls Read directly and leaves the
    // scrolling alone.
    list->Owner().Get<ScrollArea>()->SetPosition(0);
    Read();
}

void FileBrowser::Read() {
    Folder::Wanted wanted;
    wanted.hiddenEndings = settings.hiddenEndings;
    wanted.endings = Endings();
    auto found = Folder::List(folder, wanted);
    // Tells a folder that could not be listed from one with nothing to show: both leave entries
    // empty, but the note differs, and Choice refuses to save into the first.
    readable = found.has_value();
    entries = std::move(found).value_or(std::vector<Folder::Entry>());
    place->SetText(AsWritten(folder.string()));
    note->SetText(Word(readable ? "Empty" : "Closed"));
    note->Owner().SetActive(entries.empty());
    // The old index may point past the new entries: row 7 means nothing in a folder of three.
    Mark(-1);
}

const std::vector<std::string>& FileBrowser::Endings() const {
    // Gives the returned reference something that outlives the call when there are no filters.
    static const std::vector<std::string> all;
    return settings.filters.empty() ? all : settings.filters[kind->Value()].endings;
}

void FileBrowser::Fill(SceneObject& row, int entry) {
    const auto& shown = entries[entry];
    auto& button = *row.Find("file")->Get<Button>();
    button.SetIcon(shown.isFolder ? "folder" : "picture");
    button.SetText(AsWritten(Shorten(shown.name, Ui::LabelOf(button))));
    button.SetSelected(entry == marked);
    button.OnClick.Set(this, [this, entry] { Press(entry); });
}

/// A second press takes what the first one marked.
void FileBrowser::Press(int entry) {
    if (entries[entry].isFolder) return Enter(folder / entries[entry].name);
    if (marked == entry) return Accept();
    // While saving, Choice goes by the text and not by the mark, so the name has to be set before
    // Mark asks.
    if (Saves()) name->SetTextQuietly(entries[entry].name);
    Mark(entry);
}

void FileBrowser::Mark(int entry) {
    marked = entry;
    // Called even if the count is the same, since the rows must show the new mark.
    list->SetCount(entries.size());
    const auto choice = Choice();
    std::error_code ignored;
    // With an error code a failed check counts as "does not exist" instead of throwing.
    const bool replaces = Saves() && std::filesystem::exists(choice, ignored);
    accept->SetInteractable(!choice.empty());
    accept->SetText(replaces ? Word("Replace") : settings.action);
}

FileBrowser::Path FileBrowser::Choice() const {
    // Arrow keys can mark a folder too, and a folder cannot be the answer.
    if (!Saves()) return marked < 0 || entries[marked].isFolder ? Path() : folder / entries[marked].name;
    Path wanted = name->Text();
    // Only a bare name passes: "a/b" differs from its filename "b", and "." and ".." would mean
    // folders.
    if (!readable || wanted.empty() || wanted != wanted.filename() || wanted == "." || wanted == "..") return {};
    const auto& endings = Endings();
    const auto isOwn = [own = wanted.extension().string()](auto& ending) { return EqualsIgnoreCase(ending, own); };
    // With the endings .png and .jpg, "cat" becomes "cat.png" and "cat.v2" becomes "cat.v2.png",
    // while "cat.JPG" stays as it is.
    if (!endings.empty() && std::ranges::none_of(endings, isOwn)) wanted += endings.front();
    return folder / wanted;
}

void FileBrowser::Accept() {
    const auto choice = Choice();
    // The object lives on until the end of the frame after Close, so a second press in that time
    // must not raise OnChosen again.
    if (choice.empty() || Owner().IsBeingDestroyed()) return;
    Close();
    OnChosen(choice);
}

void FileBrowser::Close() { Owner().Destroy(); }

void FileBrowser::OnFrame() {
    // Arrows, Return and Backspace belong to the text field or the open dropdown while one of them
    // is in use.
    if (InputField::IsTyping() || kind->IsOpen()) return;
    if (Input::ConsumePress(KeyCode::Escape)) return Close();
    if (Input::WentDown(KeyCode::Backspace)) return Enter(folder.parent_path());
    const int step = Input::WentDown(KeyCode::DownArrow) - Input::WentDown(KeyCode::UpArrow);
    const int last = static_cast<int>(entries.size()) - 1;
    if (step != 0 && last >= 0) {
        // With nothing marked, Down gives 0, and Up gives -2, which is clamped to 0. An empty
        // folder is kept out above, because clamp needs its upper bound not to lie below the
        // lower.
        Mark(std::clamp(marked + step, 0, last));
        list->Reveal(marked);
    }
    if (Input::WentDown(KeyCode::Return) && marked >= 0) Press(marked);
}

}  // namespace Engine
