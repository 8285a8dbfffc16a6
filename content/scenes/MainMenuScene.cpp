/*
 * Builds the main menu: the shop itself as a backdrop, with a camera and a few people standing in
 * front, and the interface on a canvas above it. Services, settings, catalogue and input are added
 * before the shop, and the menu comes last. Within the menu the parts of the page are laid out
 * first, while dialogs and notices go on the canvas beside it. Buttons either call a static
 * function of MainMenuUI or show a panel; the tip, the Continue and New game buttons and the
 * version label are also handed to the MainMenuUI component on the page.
 */
#include "content/scenes/MainMenuScene.h"

#include <algorithm>

#include "AdsNetwork/AdsInitializer.h"
#include "content/data/Catalogue.h"
#include "content/data/KeyBindings.h"
#include "content/people/PersonLook.h"
#include "content/scenes/SceneServices.h"
#include "content/scenes/Soundscape.h"
#include "content/scenes/StoreScene.h"
#include "content/screens/AddressNotice.h"
#include "content/screens/LinkName.h"
#include "content/screens/NewsPanel.h"
#include "content/screens/PlacesPanel.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/SettingsScreen.h"
#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/MenuNavigation.h"
#include "engine/ui/Ui.h"
#include "framework/Motion/AnimationOverrideClips.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/UISystem/PanelUI.h"
#include "settings/FollowsAmbientVolume.h"
#include "settings/SliderValueSave.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/MainMenu/LanguageLoad.h"
#include "store/UI/MainMenu/MainMenuUI.h"
#include "store/UI/MainMenu/MenuMusicLoader.h"
#include "store/UI/MainMenu/MenuView.h"
#include "store/UI/MainMenu/SoundAdjuster.h"

namespace Velmora {
namespace {

using Engine::Button;
using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec3;
using Trekmont::UISystem::MainMenuUI;
using Trekmont::UISystem::PanelUI;

void AddPassersBy(Engine::Scene& scene) {
    const auto add = [&scene](int look, Vec3 place, float yaw, const char* clip = "Idle") {
        auto& person = scene.Add("passer-by");
        person.SetPose(place, Engine::FromEuler({0, yaw, 0}));
        // Comes before the lines below, which fetch the Animator from the finished person.
        AddPerson(person, look);
        // Swaps the clip behind "Idle" and leaves the state itself alone: a person given "Talk" is
        // still idle but plays the talking clip. With the default, "Idle" is simply replaced by
        // itself.
        const Trekmont::AnimationOverrideClips stays{ShopperMovements(), {{"Idle", clip}}};
        person.Get<Engine::Animator>()->states = stays.Applied();
    };
    add(15, {-3.4f, 0, 1.3f}, 262);
    // Stands less than one unit from the next person, so the talking has a listener. Move the two
    // together.
    add(12, {-5.9f, 0, 5.1f}, 60, "Talk");
    add(16, {-6.0f, 0, 5.95f}, 110);
    add(2, {-1.2f, 0, 5.6f}, 170);
}

// Makes one half of a pair. Both halves grow by the same share, so two buttons in a row split it
// between them. The button is returned so that the caller can connect it.
Button& AddPair(SceneObject& row, const char* entry, const char* icon) {
    auto& button = ScreenParts::AddButton(row, ControlStyle::Dark, entry, icon);
    auto& stack = *button.Owner().Get<Engine::Stack>();
    stack.left = stack.right = 10;
    button.Owner().Add<Engine::StackItem>().grow = 1;
    return button;
}

void AddTitle(SceneObject& column) {
    auto& title = Ui::AddObject(column, "title");
    title.Get<Rect>()->Sized(0, 200);
    // The title takes all the height that is left, at least the 200 set above, and so pushes the
    // buttons to the bottom of the column.
    title.Add<Engine::StackItem>().grow = 1;
    // `y` is counted downwards from the top of the title, while offsets count upwards, hence the
    // minus. The name runs from 62 to 138 and the kind from 136 to 176, which stays within the
    // 200.
    const auto put = [](SceneObject& object, float y, float height) {
        object.Get<Rect>()->At({0, 1}, {-3, -y}).Sized(320, height);
    };
    auto& hanger = Ui::AddIcon(title, "hanger", "hanger", 64, "accent").Owner();
    hanger.Get<Rect>()->At({0, 1}, {-3, 0});
    put(Ui::AddLabel(title, "name", "Velmora", 74, "textOnDark").Owner(), 62, 76);
    put(Ui::AddLabel(title, "kind", "Tycoon", 32, "accent").Owner(), 136, 40);
}

void AddLinks(SceneObject& page) {
    const float edge = Theme::GetSize("space.screenEdge");
    auto& links = Ui::Row(page, "links", 24);
    links.Get<Rect>()->At({1, 0}, {-edge, 20}).Sized(0, 105);
    links.Add<Engine::Box>().style = {.fill = Theme::GetColour("hud"), .radius = Theme::GetSize("radius.card")};
    auto& stack = *links.Get<Engine::Stack>();
    stack.left = stack.right = 18;
    // The row is given no width of its own and takes that of its groups.
    stack.fits = true;

    struct Link {
        const char* icon;
        const char* name;
        void (*open)();
    };
    const auto add = [&links](const char* entry, std::initializer_list<Link> buttons) {
        auto& group = Ui::Column(links, entry, 7);
        constexpr float Narrowest = 106;  // for the words above
        // Each button is 50 wide with a gap of 6, so n buttons need n * 56 - 6: seven need 386 and
        // two need 106. A single one needs only 50 and is widened to 106.
        group.Get<Rect>()->Sized(std::max(Narrowest, static_cast<float>(buttons.size()) * 56 - 6), 82);
        auto& words = ScreenParts::AddText(group, entry, 16);
        words.smallestSize = 12;
        auto& row = Ui::Row(group, "row", 6);
        row.Get<Rect>()->Sized(0, 52);
        for (const auto& [icon, name, open] : buttons) {
            auto& button = ScreenParts::AddIconButton(row, icon, icon);
            button.Owner().Get<Rect>()->Sized(50, 50);
            // The Link values are gone once `add` returns, but what is passed on from them, a
            // function pointer and string literals, lasts.
            button.OnClick.Add(nullptr, open);
            auto& hovered = button.Owner().Add<LinkName>();
            // The buttons of a group share one label, the heading above them. Each gets its own
            // name for it and the group's heading as the usual text.
            hovered.words = words;
            hovered.name = name;
            hovered.usual = {"Menu", entry};
        }
    };
    add("Follow us", {{"chat", "Discord", MainMenuUI::JoinDiscord},
                      {"people", "Facebook", MainMenuUI::OpenFacebook},
                      {"camera", "Instagram", MainMenuUI::OpenInstagram},
                      {"quote", "X", MainMenuUI::OpenX},
                      {"film", "YouTube", MainMenuUI::OpenYoutube},
                      {"note", "TikTok", MainMenuUI::OpenTiktok},
                      {"home", "Web", MainMenuUI::OpenWebSite}});
    add("Phone app", {{"phone", "Google Play", MainMenuUI::OpenMobileAppGooglePlay},
                      {"tablet", "App Store", MainMenuUI::OpenMobileAppAppleStore}});
    add("More games", {{"pad", "Hollwick", MainMenuUI::OpenHollwick}});
}

/// Below the buttons: with longer words they take all the room.
void AddMusic(SceneObject& page) {
    auto& object = Ui::Row(page, "music", 10);
    // The top row starts at 20 and is 56 high, so it ends at 76; 88 leaves a gap of 12 below it.
    object.Get<Rect>()->At({1, 1}, {-Theme::GetSize("space.screenEdge"), -88}).Sized(0, 56);
    object.Add<Engine::Box>().style = {.fill = Theme::GetColour("hud"), .radius = Theme::GetSize("radius.control")};
    auto& stack = *object.Get<Engine::Stack>();
    stack.left = stack.right = 16;
    stack.fits = true;
    Ui::AddIcon(object, "icon", "music", 26, "accent");
    auto& source = object.Add<Engine::AudioSource>();
    source.group = "Music";
    source.volume = 0.4f;  // as loud as the sounds of the places
    auto& songs = object.Add<UI::MenuMusicLoader>();
    songs.soundSource = source;
    songs.songs = {"music_lounge", "music_window", "music_linen"};
    auto& slider = Ui::AddSlider(object, "music volume");
    slider.style = ControlStyle::Dark;
    // Taken from the source, so that slider and sound both start at 0.4.
    slider.SetQuietly(source.volume);
    slider.Owner().Get<Rect>()->Sized(120, 40);
    // The key is SoundAdjuster's own constant and not a second copy of the text, so the saved
    // slider and the adjuster cannot come to use different preferences.
    slider.Owner().Add<Tunewell::SliderValueSave>().key = UI::SoundAdjuster::VolumePreference;
    auto& music = object.Add<UI::SoundAdjuster>();
    music.soundSource = source;
    music.volumeSlider = slider;
}

void AddTopRow(SceneObject& page) {
    auto& row = Ui::Row(page, "top", 10);
    row.Get<Rect>()->At({1, 1}, {-Theme::GetSize("space.screenEdge"), -20}).Sized(0, 56);
    row.Get<Engine::Stack>()->fits = true;
    ScreenParts::AddButton(row, ControlStyle::Dark, "Wish list", "heart")
        .OnClick.Add(nullptr, &MainMenuUI::SteamWishList);
    ScreenParts::AddButton(row, ControlStyle::Dark, "Report a problem", "bubble")
        .OnClick.Add(nullptr, &MainMenuUI::SendReport);
    // No languages are listed here; the dropdown is handed to LanguageLoad below.
    auto& languages = Ui::AddDropdown(row, "language");
    languages.style = ControlStyle::Dark;
    languages.Owner().Get<Rect>()->Sized(170, 56);
    row.Add<UI::LanguageLoad>().dropDown = languages;
}

/// Another one at each start.
std::string NextTip() {
    // The stored number is the tip shown last, and the result runs from 1 to 7: 0 gives 1, 6 gives
    // 7, and 7 starts over at 1. The returned text names an entry, so there must be entries "Tip
    // 1" to "Tip 7", and a new one needs a higher `Tips`.
    constexpr int Tips = 7;
    const int tip = Engine::Preferences::GetInt("NEXT_TIP") % Tips + 1;
    Engine::Preferences::SetInt("NEXT_TIP", tip);
    // Written at once, so that the next start goes on from here.
    Engine::Preferences::Save();
    return "Tip " + std::to_string(tip);
}

/// The menu opens with a tip. New players are greeted in the shop.
SceneObject& AddTip(SceneObject& page, MainMenuUI& menu) {
    auto& card = Ui::AddPanel(page, "tip").Owner();
    // The links below reach from 20 to 125, so 137 leaves a gap of 12 above them. A higher row of
    // links needs a higher number here.
    card.Get<Rect>()->At({1, 0}, {-Theme::GetSize("space.screenEdge"), 137}).Sized(430, 128);
    auto& title = ScreenParts::AddText(card, "Tip", 22, "accent");
    title.smallestSize = 16;
    title.Owner().Get<Rect>()->At({0, 1}, {24, -16}).Sized(330, 30);
    auto& text = ScreenParts::AddText(card, NextTip(), 17, "textOnDark", false);
    text.wraps = true;
    text.smallestSize = 14;
    text.alignVertical = Engine::AlignVertical::Top;
    // Ends at 24 + 336 = 360, while the close button begins at 430 - 10 - 48 = 372. The text may
    // grow no wider than that without running under the button.
    text.Owner().Get<Rect>()->At({0, 1}, {24, -50}).Sized(336, 70);
    auto& close = ScreenParts::AddIconButton(card, "close tip", "close");
    close.Owner().Get<Rect>()->At({1, 1}, {-10, -10}).Sized(48, 48);
    // The menu does the closing. It knows the card because AddMenu() stores the one returned here
    // in `startBrifUI`.
    close.OnClick.Add(&menu, &MainMenuUI::StartBrifClose);
    return card;
}

PanelUI& AddCredits(SceneObject& canvas) {
    const auto dialog = ScreenParts::AddDialog(canvas, "credits page", "Credits", {640, 460});
    auto& column = Ui::Column(dialog.content, "lines", 10);
    column.Get<Rect>()->Fill();
    // `write` takes the name of a text entry, whereas `name` below takes words that are shown as
    // they stand, since names of libraries and typefaces are the same in every language.
    const auto write = [&column](const char* entry, float size, const char* colour) {
        auto& label = ScreenParts::AddText(column, entry, size, colour);
        label.wraps = true;
    };
    const auto name = [&column](const char* names) {
        auto& label = Ui::AddLabel(column, "names", names, 18, "textOnDark", false);
        label.wraps = true;
    };
    write("Credits text", 20, "textOnDark");
    write("Built with", 18, "accent");
    name("SDL, Bullet, Recast & Detour, OpenAL Soft, FreeType, ICU, tinygltf, nlohmann/json");
    write("Typefaces", 18, "accent");
    name("Quicksand, Noto Sans Arabic, DejaVu Sans");
    write("Thanks", 20, "textOnDark");
    return dialog.panel;
}

void AddMenu(SceneObject& canvas) {
    canvas.Add<Engine::MenuNavigation>();
    auto& page = ScreenParts::AddPage(canvas);
    auto& menu = page.Add<MainMenuUI>();
    AddLinks(page);
    AddAddressNotice(canvas);
    AddTopRow(page);
    AddMusic(page);
    menu.startBrifUI = AddTip(page, menu);

    const auto side = ScreenParts::AddSide(page);
    side.frame.Add<Engine::CanvasGroup>();
    auto& panel = side.frame.Add<PanelUI>();
    panel.m_ShowOnStart = true;
    auto& column = side.column;
    AddTitle(column);
    auto& go = ScreenParts::AddButton(column, ControlStyle::Primary, "Continue", "play");
    go.Owner().Get<Rect>()->Sized(0, 84);
    Ui::LabelOf(go).fontSize = 28;
    menu.continueButton = go;
    auto& unreadable = ScreenParts::AddNotice(canvas, "unreadable notice", "Unreadable game", "Unreadable game text");
    // The lambda refers to the notice on the canvas and not to a local, so it can still show it
    // long after this function has returned.
    Trekmont::LevelEvents::onGameUnreadable.Add(&unreadable, [&unreadable] { unreadable.Show(true); });
    auto& anew = ScreenParts::AddButton(column, ControlStyle::Dark, "New game");
    anew.Owner().Get<Rect>()->Sized(0, 72);
    Ui::LabelOf(anew).fontSize = 24;
    menu.newGameButton = anew;
    // Shared by both ways into a new game: straight from the button when there is no save, or from
    // the "yes" of the question. It is copied into each handler and refers only to the panel,
    // which lives in the scene.
    const auto begin = [&panel] {
        panel.NewGameClicked();
        // The banner is loaded only once a new game has begun and only where advertising is
        // allowed.
        if (AdsInitializer::CanAdvertise()) AdsInitializer::LoadBanner();
    };
    const auto question = ScreenParts::AddQuestion(canvas, "new game question",
                                                   {"Start anew?", "Start anew text", "Keep my store", "Start anew"});
    question.yes.OnClick.Add(&panel, begin);
    // With a save the question comes first, so a store is not given up by one click. The capture
    // binds to the panel itself, because the local `question` that names it is gone when the
    // button is clicked.
    anew.OnClick.Add(&panel, [begin, &question = question.panel] {
        if (Trekmont::SaveLoadManager::HasSave()) question.Show(true);
        else begin();
    });

    auto& places = ScreenParts::AddButton(column, ControlStyle::Dark, "Places", "map");
    places.Owner().Get<Rect>()->Sized(0, 56);
    AddPlaces(canvas, places);
    auto& first = Ui::Row(column, "first row", 12);
    first.Get<Rect>()->Sized(0, 56);
    auto& second = Ui::Row(column, "second row", 12);
    second.Get<Rect>()->Sized(0, 56);
    // Connects a button to a dialog: the dialog is shown first, then `count` is called. `count` is
    // a plain function pointer, so it has to be a static function.
    const auto opens = [](Button& button, PanelUI& dialog, void (*count)()) {
        button.OnClick.Add(&dialog, [&dialog, count] {
            dialog.Show(true);
            count();
        });
    };
    // C++ does not fix which argument is built first. It makes no difference here, as the button
    // goes into the row and the screen onto the canvas.
    opens(AddPair(first, "Settings", "gear"), AddSettingsScreen(canvas), &MainMenuUI::OpenedSettingsMenu);
    AddNews(canvas, AddPair(first, "News", "news"));
    opens(AddPair(second, "Credits", "info"), AddCredits(canvas), &MainMenuUI::OpenCreditsMenu);
    AddPair(second, "Quit", "power").OnClick.Add(nullptr, &MainMenuUI::Quit);

    // Left empty here and handed to the menu component on the next line.
    auto& version = Ui::AddLabel(column, "version", "", 16, "textOnDarkMuted", false);
    menu.version = version;
}

}  // namespace

// The order matters: what the shop and the menu draw on is added before them.
void BuildMainMenu(Engine::Scene& scene) {
    AddRunServices(scene);
    AddSceneServices(scene);
    AddGameSettings(scene);
    AddCatalogue(scene);  // for what lies in the window
    scene.Add("input").Add<Inputs::InputManager>().inputDataHolder = KeyBindings();

    // The menu has no backdrop of its own. This is the shop from StoreScene.h, so changes to its
    // front show here too.
    BuildShop(scene);
    AddPassersBy(scene);
    AddAmbience(scene.Add("street"), "street").Owner().Add<Tunewell::FollowsAmbientVolume>();
    auto& view = scene.Add("view");
    view.Add<Engine::Camera>();
    auto& look = view.Add<UI::MenuView>();
    // The passers-by stand around this point, at x from -6.0 to -1.2 and z from 1.3 to 5.95. If
    // the view is moved, their places need to be looked at again.
    look.shop = {-4.7f, 1.95f, 2.6f};
    look.distance = 8.2f;
    AddMenu(ScreenParts::AddCanvas(scene.Add("screen"), "main menu", 0));
}

}  // namespace Velmora
