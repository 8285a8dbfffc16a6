/*
 * Builds the settings dialog: a row of tabs, and beneath it one page for each tab, filled by its
 * own function. A setting is a row with a name and a widget, and its controller sits on the same
 * object as the widget. Whether a change takes hold at once or waits is decided per setting
 * through autoApply; the waiting ones are on the picture page, which therefore has a footer with
 * undo and apply. The pages are filled while the screen is being built, not when a tab is first
 * opened.
 */
#include "content/screens/SettingsScreen.h"

#include "content/data/PlayerSettings.h"
#include "content/screens/KeybindsTemplate.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ButtonGroupChildUI.h"
#include "framework/UISystem/ButtonGroupUI.h"
#include "framework/UISystem/PanelUI.h"
#include "settings/ApplySettingsButton.h"
#include "settings/Controllers/LanguageController.h"
#include "settings/Controllers/PostProcessingController.h"
#include "settings/Controllers/ProfileControllers.h"
#include "settings/Controllers/QualitySettingsController.h"
#include "settings/Controllers/RefreshRateController.h"
#include "settings/Controllers/SlotControllers.h"
#include "settings/HeadbobSettingsToggle.h"
#include "settings/ResetSettingsButton.h"
#include "settings/UndoSettingsButton.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Ui;

constexpr float ControlWidth = 320;

/// Whether a choice holds at once, or waits for the apply button.
enum class Holds { AtOnce, WhenApplied };

// The entry serves twice, as the row's name in the scene and as the text shown. The name takes the
// spare width, so whatever the caller adds next stands at the end of the row.
SceneObject& AddRow(SceneObject& list, const char* entry) {
    auto& row = Ui::Row(list, entry, 16);
    row.Get<Rect>()->Sized(0, 56);
    auto& name = ScreenParts::AddText(row, entry, 20);
    name.smallestSize = 16;
    name.Owner().Add<Engine::StackItem>().grow = 1;
    return row;
}

template <class Controller>
SceneObject& AddControl(SceneObject& row) {
    const auto name = row.name + " control";
    // The widget follows from the controller's base class, at compile time: a slider, a toggle, or
    // for anything else a dropdown. A new kind of controller that has neither base would get a
    // dropdown without a word from the compiler.
    if constexpr (std::is_base_of_v<Tunewell::SettingsComponentSlider, Controller>) {
        auto& slider = Ui::AddSlider(row, name);
        slider.style = ControlStyle::Dark;
        return slider.Owner();
    } else if constexpr (std::is_base_of_v<Tunewell::SettingsComponentToggle, Controller>) {
        return Ui::AddToggle(row, name).Owner();
    } else {
        auto& dropdown = Ui::AddDropdown(row, name);
        dropdown.style = ControlStyle::Dark;
        return dropdown.Owner();
    }
}

/// A setting with its name, and the widget that its controller works.
template <class Controller>
Controller& AddSetting(SceneObject& list, const char* entry, Holds holds = Holds::AtOnce) {
    auto& control = AddControl<Controller>(AddRow(list, entry));
    // Sliders and dropdowns share one width, so that they line up down the list; a toggle keeps
    // its own size.
    if (!control.template Get<Engine::Toggle>()) control.template Get<Rect>()->size.x = ControlWidth;
    // The widget is already on this object when the controller joins it. Keep that order, and keep
    // both on the same object.
    auto& controller = control.template Add<Controller>();
    controller.autoApply = holds == Holds::AtOnce;
    return controller;
}

SceneObject& AddList(SceneObject& page) {
    auto& list = *Ui::AddScrollArea(page, "list").content;
    list.Get<Engine::Stack>()->right = 24;  // clear of the scroll bar
    return list;
}

void FillGamePage(SceneObject& page) {
    using namespace Tunewell;
    auto& list = AddList(page);
    AddSetting<LanguageController>(list, "Language");
    AddSetting<MouseSensivityController>(list, "Look speed");
    // This toggle is put together by hand, without AddSetting, so no autoApply is set for it.
    Ui::AddToggle(AddRow(list, "Sway while walking"), "sway").Owner().Add<HeadbobSettingsToggle>();
    AddSetting<ProductHelperOutlineToogleController>(list, "Show free places");
    auto& reset =
        ScreenParts::AddButton(AddRow(list, "All but language, keys and sway"), ControlStyle::Dark, "Reset", "undo");
    // As wide as the sliders and dropdowns, so that the button lines up with them.
    reset.Owner().Get<Rect>()->size.x = ControlWidth;
    reset.Owner().Add<ResetSettingsButton>();
}

void FillPicturePage(SceneObject& page) {
    using namespace Tunewell;
    constexpr float FooterHeight = 56, Gap = 16;
    auto& area = Ui::AddObject(page, "settings");
    // Keeps 72 free at the bottom, 56 for the footer and 16 between, so the list scrolls above the
    // buttons and not behind them.
    area.Get<Rect>()->Fill(0, 0, 0, FooterHeight + Gap);
    auto& list = AddList(area);
    AddSetting<QualitySettingsController>(list, "Quality");
    AddSetting<BrightnessController>(list, "Brightness");
    AddSetting<PostProcessingController>(list, "Mood of the hour");
    // From here on the settings wait for the apply button; the three above hold at once. A new
    // setting without the last argument would hold at once too.
    AddSetting<FullscreenController>(list, "Full screen", Holds::WhenApplied);
    AddSetting<ResolutionController>(list, "Screen size", Holds::WhenApplied);
    AddSetting<VsyncController>(list, "Vertical sync", Holds::WhenApplied);
    AddSetting<RefreshRateController>(list, "Refresh rate", Holds::WhenApplied);
    AddSetting<FpsController>(list, "Frame rate", Holds::WhenApplied);
    AddSetting<AntiAliasingController>(list, "Smooth edges", Holds::WhenApplied);
    AddSetting<ShadowModeController>(list, "Shadows", Holds::WhenApplied);
    AddSetting<ShadowDistanceController>(list, "Shadow distance", Holds::WhenApplied);
    AddSetting<ShadowResolutionController>(list, "Shadow detail", Holds::WhenApplied);
    AddSetting<TextureResolutionController>(list, "Textures", Holds::WhenApplied);

    auto& footer = Ui::Row(page, "footer", 12);
    auto& place = *footer.Get<Rect>();
    // Anchored to both lower corners, the footer is as wide as the page: a width of 0 means
    // nothing beyond the anchors. The pivot at the bottom makes its height grow upwards.
    place.anchorMin = {0, 0};
    place.anchorMax = {1, 0};
    place.pivot = {0.5f, 0};
    place.size = {0, FooterHeight};
    footer.Get<Engine::Stack>()->along = Engine::Stack::Place::End;
    ScreenParts::AddButton(footer, ControlStyle::Dark, "Undo", "undo").Owner().Add<UndoSettingsButton>();
    ScreenParts::AddButton(footer, ControlStyle::Primary, "Apply", "check").Owner().Add<ApplySettingsButton>();
}

void FillSoundPage(SceneObject& page) {
    using namespace Tunewell;
    auto& list = AddList(page);
    // Three of the sliders use the same controller class and differ only in the id, so the slot
    // has to be set on each; the remaining volumes have classes of their own.
    const auto addGroup = [&list](const char* entry, MixerSlot slot) {
        AddSetting<AudioMixerVolumeController>(list, entry).id = static_cast<int>(slot);
    };
    AddSetting<MasterVolumeController>(list, "All sounds");
    addGroup("Music", MixerSlot::Music);
    addGroup("Effects", MixerSlot::Effects);
    AddSetting<AmbientVolumeController>(list, "Surroundings");
    AddSetting<FootstepsVolumeController>(list, "Footsteps");
    addGroup("Buttons", MixerSlot::Interface);
}

void FillKeysPage(SceneObject& page) { KeybindsTemplate.Make(&page); }

}  // namespace

Trekmont::UISystem::PanelUI& AddSettingsScreen(SceneObject& canvas) {
    // Of the 660 in height, the card's insets, header and gap take 128, which leaves 532 for the
    // content. Below the tabs a page then has 460, and the list on the picture page 388.
    const auto dialog = ScreenParts::AddDialog(canvas, "settings page", "Settings", {840, 660});
    constexpr float TabHeight = 56, Gap = 16;
    auto& tabs = Ui::Row(dialog.content, "tabs", 4);
    auto& place = *tabs.Get<Rect>();
    // The same arrangement as the picture page's footer, but along the top edge.
    place.anchorMin = {0, 1};
    place.anchorMax = {1, 1};
    place.pivot = {0.5f, 1};
    place.size = {0, TabHeight};
    tabs.Add<Trekmont::UISystem::ButtonGroupUI>().m_SelectAudio = {"tab"};

    // Makes a tab and its page together, in the order in which the tabs are to stand. The tab's
    // name in the scene is in lower case and the page's is not, so "game" is the button and "Game"
    // the page.
    const auto add = [&](const char* entry, const char* icon, void (*fill)(SceneObject&)) {
        auto& tab = ScreenParts::AddButton(tabs, ControlStyle::Tab, entry, icon).Owner();
        tab.Add<Engine::StackItem>().grow = 1;
        auto& page = Ui::AddObject(dialog.content, entry);
        page.Get<Rect>()->Fill(0, TabHeight + Gap, 0, 0);
        page.SetActive(false);
        // The page is handed over as the graphic of the selected tab, which ties its visibility to
        // the choice of tab. It was switched off above, so the pages don't lie over one another at
        // the start.
        tab.Add<Trekmont::UISystem::ButtonGroupChildUI>().m_SelectedGraphic = page;
        fill(page);
    };
    add("Game", "store", FillGamePage);
    add("Picture", "picture", FillPicturePage);
    add("Sound", "music", FillSoundPage);
    add("Keys", "pad", FillKeysPage);
    return dialog.panel;
}

}  // namespace Velmora
