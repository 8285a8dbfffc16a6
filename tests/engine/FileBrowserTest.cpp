/*
 * Plays the file browser the way a user would, by pressing its named controls and typing keys, and
 * checks which paths it reports. The fixture writes a small folder of files, opens a browser there
 * and gathers its events in lists and counters. A frame is run after a press wherever the screen
 * has to catch up before it is read.
 */
#include "engine/ui/FileBrowser.h"

#include <set>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Files.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/Ui.h"

using namespace Engine;

namespace {

class FileBrowserTest : public PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        pictures = Files::UserData() / "Pictures";
        // Each name stands for one rule: capitals in an ending, a kind that is filtered out, a
        // hidden ending, a leading dot, and a file that brings its own folder along.
        for (const auto* file : {"b.png", "A.JPG", "notes.txt", "old.tmp", ".hidden.png", "cats/tom.png"}) {
            Files::Replace(pictures / file, std::string("-"));
        }
    }
    // Presses the shortcut after opening, because a browser begins in the folder where the last
    // one was left. Without that, a test would depend on what was browsed before it.
    FileBrowser& Open(const std::string& newName = "") {
        FileBrowser::Settings settings;
        settings.action = "Take";
        settings.filters = {{"Pictures", {".png", ".jpg"}}, {"All", {}}};
        settings.hiddenEndings = {".tmp"};
        settings.shortcuts = {{"Pictures", "picture", pictures}};
        settings.newName = newName;
        auto& browser = FileBrowser::Open(settings);
        browser.OnChosen.Add(nullptr, [this](const std::filesystem::path& file) { chosen.push_back(file); });
        browser.OnClosed.Add(nullptr, [this] { ++closed; });
        // A reference that turns false once the browser's object is gone, which is how a test sees
        // that the screen was closed.
        screen = browser.Owner();
        Frames(1);
        Press("shortcut");
        Frames(1);
        return browser;
    }
    std::vector<std::string> Listed() {
        std::vector<std::string> names;
        const auto& rows = *screen->Find("panel/column/sides/files/list/content");
        for (std::size_t i = 0; i < rows.ChildCount(); ++i) {
            // Inactive rows are skipped, because they are still children of the list without
            // showing a file.
            if (rows.Child(i).IsActive()) names.push_back(rows.Child(i).Find("file/label")->Get<Label>()->Text());
        }
        return names;
    }
    std::filesystem::path pictures;
    std::vector<std::filesystem::path> chosen;
    int closed = 0;
    Ref<SceneObject> screen;
};

}  // namespace

TEST_F(FileBrowserTest, PictureCanBeChosenByTouchAndByKeyboard) {
    Open();
    EXPECT_EQ(Listed(), (std::vector<std::string>{"cats", "A.JPG", "b.png"}));
    Press("accept");
    EXPECT_TRUE(chosen.empty()) << "nothing is marked yet";
    Press("kind");
    Frames(1);
    Press("1");
    // The second filter, "All", adds notes.txt, while old.tmp and .hidden.png stay out whatever
    // the filter.
    EXPECT_EQ(Listed(), (std::vector<std::string>{"cats", "A.JPG", "b.png", "notes.txt"}));
    Press("file");  // the first is a folder
    Frames(1);
    EXPECT_EQ(Listed(), std::vector<std::string>{"tom.png"});
    Press("file");
    Press("accept");
    Frames(1);
    EXPECT_EQ(chosen, std::vector{pictures / "cats/tom.png"});
    EXPECT_EQ(closed, 1);
    EXPECT_FALSE(screen);

    FileBrowser::Settings all;
    all.filters = {{"All", {}}};
    // This browser has no OnClosed listener, so closing it leaves the count at 1; the next one,
    // from Open(), makes it 2.
    FileBrowser::Open(all).OnChosen.Add(nullptr, [this](const std::filesystem::path& file) { chosen.push_back(file); });
    Tap(KeyCode::DownArrow);
    Tap(KeyCode::Return);
    EXPECT_EQ(chosen, (std::vector{pictures / "cats/tom.png", pictures / "cats/tom.png"}))
        << "begins where it was left";
    Open();
    Tap(KeyCode::Backspace);
    Tap(KeyCode::Escape);
    EXPECT_EQ(closed, 2);
    EXPECT_EQ(chosen.size(), 2u);
}

TEST_F(FileBrowserTest, LongNamesFitIntoTheirRowsAndStayDifferent) {
    const std::string day = "Photo from our holiday by the sea, with everybody in it ";
    for (const auto* file : {"1.png", "2.png"}) Files::Replace(pictures / (day + file), "-");
    Open();
    auto names = Listed();
    // The folder, two pictures and two long names make five; labels cut to the same text would
    // fall together in the set.
    EXPECT_EQ(std::set(names.begin(), names.end()).size(), 5u);
    for (const auto* label : screen->Find("panel/column/sides/files/list/content")->GetAllInChildren<Label>()) {
        // Width grows in proportion to font size: a text 300 wide at size 20 is taken as 150 wide
        // at a smallest size of 10.
        const float smallest = label->Measure(label->Text()).x * label->smallestSize / label->fontSize;
        EXPECT_LE(smallest, label->Owner().Get<Rect>()->LayoutSize().x) << label->Text();
    }
}

TEST_F(FileBrowserTest, BrowserRejectsInvalidNamesAndOffersToReplaceFiles) {
    Open("shirt.png");
    auto& name = *screen->Find("panel/column/footer/name")->Get<InputField>();
    const auto& button = *screen->Find("panel/column/footer/accept/label")->Get<Label>();
    EXPECT_EQ(button.Text(), "Take");
    for (const auto* impossible : {"", "..", "cats/x.png", "/x.png"}) {
        name.SetText(impossible);
        Press("accept");
    }
    EXPECT_TRUE(chosen.empty());
    // "b" has no ending, so it is completed from the first filter to b.png, which exists. In the
    // same way "my shirt" becomes "my shirt.png" below.
    for (const auto* known : {"b.png", "A.JPG", "b"}) {
        name.SetText(known);
        EXPECT_EQ(button.Text(), "Replace") << known;
    }
    name.SetText("my shirt");
    Press("accept");
    EXPECT_EQ(chosen, std::vector{pictures / "my shirt.png"});
}

TEST_F(FileBrowserTest, BrowserSurvivesADeletedFolder) {
    Open();
    std::filesystem::remove_all(pictures);
    Press("shortcut");
    Frames(1);
    EXPECT_FALSE(Folder::List(pictures, {}));
    // Neither cats nor Pictures exists any more, so the search climbs two levels to the user's
    // folder.
    EXPECT_EQ(Folder::NearestExisting(pictures / "cats"), Files::UserData());
    // More presses than the folder is deep, so the last ones happen at the root and must change
    // nothing.
    for (int i = 0; i < 30; ++i) Press("folder above");
    EXPECT_EQ(screen->Find("panel/column/way/place")->Get<Label>()->Text(), "/");
}
