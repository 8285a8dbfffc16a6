#include "content/camp/InventoryScreen.h"

#include "content/camp/CharacterPanel.h"
#include "content/camp/Items.h"
#include "content/camp/PackParts.h"
#include "content/camp/SlotParts.h"
#include "content/camp/StationPanels.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingSlotUI.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingStationUI.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingUI.h"
#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"
#include "framework/UISystem/Gameplay/Inspectables/ObjectInspectControllerUI.h"
#include "framework/UISystem/Gameplay/Inventory/InventoryPanelsManagerUI.h"
#include "framework/UISystem/Gameplay/Inventory/PlayerUIInventoryInput.h"
#include "framework/UISystem/Gameplay/Items/ContainerWeightUI.h"
#include "framework/UISystem/Gameplay/Items/DismantleActionUI.h"
#include "framework/UISystem/Gameplay/Items/DropActionUI.h"
#include "framework/UISystem/Gameplay/Items/EatActionUI.h"
#include "framework/UISystem/Gameplay/Items/EquipActionUI.h"
#include "framework/UISystem/Gameplay/Items/HealActionUI.h"
#include "framework/UISystem/Gameplay/Items/ItemActionsUI.h"
#include "framework/UISystem/Gameplay/Items/ItemAttachmentsUI.h"
#include "framework/UISystem/Gameplay/Items/ItemAutoMover.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/Gameplay/Items/ItemDragHandler.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectionUI.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSelectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/UISystem/MoneyUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/SelectableGroupUI.h"
#include "framework/UISystem/SelectableUI.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/KeyboardUI/ShiftsForEscapeKey.h"
#include "store/Utility/EventManager.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::KeyCode;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Trekmont::InventoryInspectState;
using namespace PackParts;
using namespace Trekmont::UISystem;

SceneObject& AddPlace(SceneObject& columns, const char* name, float width) {
    auto& place = Ui::AddObject(columns, name);
    place.Get<Rect>()->Sized(width, 612);
    return place;
}

/// Between two panels, so that an item dropped a little beside them isn't thrown on the ground.
void AddSeam(SceneObject& columns) {
    auto& seam = AddPlace(columns, "seam", 16);
    seam.Add<Engine::Box>().style.fill = {0, 0, 0, 0};
    seam.Add<ItemDropSafeZone>();
}

void AddWeight(const Panel& parts) {
    auto& weight = parts.panel.Owner().Add<ContainerWeightUI>();
    weight.m_ContainerName = "Backpack";
    Ui::AddIcon(parts.head, "icon", "weight", 20, "textOnDarkMuted");
    weight.m_WeightText = Ui::AddLabel(parts.head, "weight", "", 17, "textOnDarkMuted");
    auto& bar = Ui::AddProgress(parts.column, "load", 0, "textOnDarkMuted");
    auto& track = *bar.Owner().Parent();
    track.Get<Rect>()->Sized(0, 8);
    track.Get<Engine::Box>()->style.fill = Theme::GetColour("surfaceDarkControl");
    track.SetSiblingIndex(1);
    weight.m_WeightBar = bar;
}

PanelUI& AddPack(SceneObject& place) {
    const auto parts = AddPanel(place, "Backpack");
    AddSlots(parts.column, "Backpack", 84, {0, 366});
    AddWeight(parts);
    AddGap(parts.column);
    AddText(parts.column, "Belt", 22);
    AddSlots(parts.column, "Belt", 68, {0, 68});
    return parts.panel;
}

template <class Action>
Action& AddAction(SceneObject& column, ControlStyle style, const char* entry, const char* icon) {
    return AddButton(column, style, entry, icon).Owner().Add<Action>();
}

void AddActions(SceneObject& column, ItemSelectorUI& selector) {
    auto& eat = AddAction<EatActionUI>(column, ControlStyle::Primary, "Eat", "food");
    eat.m_HungerRestoreProperty = Items::Hunger;
    eat.m_ThirstRestoreProperty = Items::Thirst;
    eat.m_EatSound = {"eat"};
    eat.m_DrinkSound = {"drink"};
    auto& button = *eat.Owner().Get<Engine::Button>();
    selector.m_SelectedSlotChangedCallback.Add(&button, [&button](ItemSlotUI* slot) {
        const auto item = slot ? slot->ShownItem() : nullptr;
        const bool isFood = item && item->GetProperty(Items::Hunger);
        button.SetText({"KeyboardManagement", isFood ? "Eat" : "Drink"});
        button.SetIcon(isFood ? "food" : "drop");
    });
    auto& heal = AddAction<HealActionUI>(column, ControlStyle::Primary, "Heal", "heart");
    heal.m_HealthRestoreProperty = Items::Health;
    heal.m_ActionEndSound = {"fold"};
    AddAction<EquipActionUI>(column, ControlStyle::Primary, "Equip", "hand").m_ValidTags = {"Tool"};
    auto& wear = AddAction<EquipActionUI>(column, ControlStyle::Primary, "Wear", "shirt");
    wear.m_ValidTags = {"Head", "Torso", "Legs", "Feet"};
    wear.m_Place = Trekmont::InventorySystem::ItemContainerFlags::Equipment;
    wear.m_ActionEndSound = {"fold"};
    auto& takeOff = AddAction<EquipActionUI>(column, ControlStyle::Primary, "Take off", "shirt");
    takeOff.m_ValidTags = wear.m_ValidTags;
    takeOff.m_Place = Trekmont::InventorySystem::ItemContainerFlags::Storage;
    takeOff.m_From = wear.m_Place;
    takeOff.m_ActionEndSound = wear.m_ActionEndSound;
    auto& apart = AddAction<DismantleActionUI>(column, ControlStyle::Dark, "Dismantle", "wrench");
    apart.m_DurabilityProperty = Items::Durability;
    apart.m_DurationPerBlueprintItem = 0.7f;
    apart.m_ActionName = "Dismantle";
    apart.m_Progress = AddRecipeProgress(apart.Owner());
    apart.m_Progress->Owner().Add<Engine::StackItem>().ignored = true;
    apart.m_ActionVerb = {"General1", "Taking apart"};
    apart.m_ActionStartSound = {"rifle_load"};
    apart.m_ActionEndSound = {"unpackage"};
    apart.m_ActionCanceledSound = {"place_soft"};
    AddAction<DropActionUI>(column, ControlStyle::Dark, "Drop", "throw");
}

void AddEffects(SceneObject& column, ItemInspectorUI& inspector) {
    auto& effects = Ui::Row(column, "effects", 18);
    effects.Get<Rect>()->Sized(0, 30);
    const auto add = [&](const char* icon, const char* colour) -> Engine::Label& {
        auto& row = Ui::Row(effects, icon, 8);
        row.Get<Stack>()->fits = true;
        Ui::AddIcon(row, "icon", icon, 22, colour);
        return Ui::AddLabel(row, "effect", "", 18, "textOnDark");
    };
    inspector.m_Effects = {{Items::Hunger, add("food", "xpGain")},
                           {Items::Thirst, add("drop", "gem")},
                           {Items::Health, add("health", "positiveOnDark")},
                           {Items::Fuel, add("fire", "accent"), true}};
    inspector.m_PriceText = add("coin", "accent");
}

void AddAttachments(SceneObject& column, ItemSelectorUI& selector) {
    auto& row = Ui::Row(column, "attachments", 10);
    row.Get<Rect>()->Sized(0, 76);
    auto& attachments = row.Add<ItemAttachmentsUI>();
    const auto add = [&](const char* tag, Items::Property property, const Engine::Template& recipe) {
        auto& slot = recipe.Make(&row);
        slot.name = tag;
        slot.Get<Rect>()->Sized(76, 76);
        slot.Add<DisableSlotSelection>();
        attachments.m_AttachmentSlots.push_back({property, tag, slot.Get<ItemSlotUI>()});
    };
    add("Sight", Items::Sight, SightSlotTemplate);
    add("Magazine", Items::Magazine, MagazineSlotTemplate);
    selector.m_SelectedSlotChangedCallback.Add(&attachments, &ItemAttachmentsUI::UpdatePropertySlots);
    selector.Owner().Get<ItemDragHandler>()->m_Attachments = attachments;
}

PanelUI& AddDetails(SceneObject& place, ItemSelectorUI& selector) {
    const auto parts = AddPanel(place, "");
    auto& column = parts.column;
    auto& hint = AddText(parts.panel.Owner(), "Nothing chosen", 18, "textOnDarkMuted", false);
    hint.wraps = true;
    hint.align = Engine::Align::Centre;
    hint.Owner().Get<Rect>()->Fill(50);
    selector.m_SelectedSlotChangedCallback.Add(&hint, [&hint](ItemSlotUI* slot) { hint.Owner().SetActive(!slot); });
    auto& drag = *selector.Owner().Get<ItemDragHandler>();  // while a tool is dragged, the wheel appears in this place
    drag.m_DragStartCallback.Add(&hint, [&hint](const auto&) { hint.SetEnabled(false); });
    drag.m_DragEndCallback.Add(&hint, [&hint](const auto&) { hint.SetEnabled(true); });
    auto& inspector = parts.panel.Owner().Add<ItemInspectorUI>();
    inspector.m_InspectorPanel = column;
    inspector.m_NameText = *parts.head.Find("text")->Get<Engine::Label>();
    Ui::AddIcon(parts.head, "icon", "weight", 20, "textOnDarkMuted");
    inspector.m_WeightText = Ui::AddLabel(parts.head, "weight", "", 17, "textOnDarkMuted");

    const Engine::BoxStyle frame{.fill = Theme::GetColour("surfaceDarkRaised"),
                                 .radius = Theme::GetSize("radius.card")};
    auto& picture = Ui::AddBox(column, "picture", frame).Owner();
    picture.Get<Rect>()->Sized(0, 108);  // below it there may be three buttons
    inspector.m_ItemIcon = Ui::AddIcon(picture, "icon", "", 92, "textOnDark");
    auto& description = AddText(column, "", 18, "textOnDarkMuted", false);
    description.wraps = true;
    inspector.m_DescriptionText = description;
    AddEffects(column, inspector);
    AddAttachments(column, selector);
    AddGap(column);
    auto& notNeeded = AddText(column, "Not needed", 17, "textOnDarkMuted", false);
    notNeeded.wraps = true;
    notNeeded.align = Engine::Align::Centre;
    auto& actions = column.Add<ItemActionsUI>();
    actions.m_NotNeeded = notNeeded.Owner();
    AddActions(column, selector);
    selector.m_SelectedSlotChangedCallback.Add(&inspector, &ItemInspectorUI::UpdateItemInspector);
    selector.m_SelectedSlotChangedCallback.Add(&actions, &ItemActionsUI::UpdateEnabledActions);
    return parts.panel;
}

const Engine::Template RecipeTemplate("Recipe", [](SceneObject& object) {
    constexpr int MostMaterials = 3;
    object.Require<Rect>().Sized(0, 122);
    object.Add<Engine::Box>();
    object.Add<Engine::Mask>();
    auto& recipe = object.Add<CraftingSlotUI>();
    recipe.style = ControlStyle::Slot;
    recipe.m_PointerEnterAudio = ScreenParts::HoverSound();
    auto& icon = Ui::AddIcon(object, "icon", "", 60, "textOnDark");
    icon.Owner().Get<Rect>()->At({0, 0.5f}, {12, 0});
    recipe.m_ItemIcon = icon;
    auto& lines = Ui::Column(object, "lines", 3);
    lines.Get<Rect>()->Fill(84, 8, 10, 8);
    lines.Get<Stack>()->along = Stack::Place::Middle;
    recipe.m_ItemName = AddText(lines, "", 18);
    auto& description = AddText(lines, "", 15, "textOnDarkMuted", false);
    description.wraps = true;
    recipe.m_ItemDescription = description;
    auto& materials = Ui::Row(lines, "materials", 14);
    materials.Get<Rect>()->Sized(0, 32);
    for (int i = 0; i < MostMaterials; ++i) {
        auto& row = Ui::Row(materials, "material", 5);
        row.Get<Stack>()->fits = true;
        recipe.m_Requirements.emplace_back(AddMaterial(row, 28, 17));
    }
    recipe.m_ReadyMark = Ui::AddIcon(object, "ready", "hammer", 26, "textOnDarkMuted");
    recipe.m_ReadyMark->Owner().Get<Rect>()->At({1, 0}, {-12, 12});
    recipe.m_Progress = AddRecipeProgress(object);
});

CraftingUI& AddRecipes(SceneObject& place) {
    const auto parts = AddPanel(place, "Make");
    auto& crafting = parts.panel.Owner().Add<CraftingUI>();
    crafting.m_CraftingPanel = parts.panel;
    auto& tabs = Ui::Row(parts.column, "levels", 4);
    tabs.Get<Rect>()->Sized(0, 48);
    for (const char* level : {"By hand", "Smithy", "Workbench"}) {  // a station opens on the last of its own
        auto& tab = AddButton(tabs, ControlStyle::Tab, level);
        tab.Owner().Get<Stack>()->left = tab.Owner().Get<Stack>()->right = 10;
        Ui::LabelOf(tab).fontSize = 17;
        tab.Owner().Add<SelectableUI>();
    }
    auto& levels = tabs.Add<SelectableGroupUI>();
    levels.m_FindChildrenAtStart = levels.m_SelectFirstChildAtStart = false;  // the station chooses
    crafting.m_CraftingLevelsGroup = levels;
    auto& list = Ui::AddObject(parts.column, "recipes");
    list.Add<StackItem>().grow = 1;
    auto& recipes = *Ui::AddScrollArea(list, "list").content;
    recipes.Get<Stack>()->right = 18;  // clear of the bar
    crafting.m_TemplateSpawnRect = recipes;
    crafting.m_Template = RecipeTemplate;
    crafting.m_CancelBtn = AddButton(parts.column, ControlStyle::Dark, "Cancel", "close");
    return crafting;
}

void AddMoney(SceneObject& page) {
    auto& bubble = AddBubble(page, "money", "hud");
    bubble.Add<ShiftsForEscapeKey>();
    bubble.Get<Rect>()->At({1, 1}, {-92, -18}).Sized(0, 52);
    Ui::AddIcon(bubble, "icon", "coin", 26, "accent");
    Ui::AddLabel(bubble, "text", "", 20, "positiveOnDark").Owner().Add<MoneyUI>();
}

/// What the mouse points at, in a few words.
ItemInspectionUI& AddTooltip(SceneObject& page) {
    auto& tip = Ui::Column(page, "tooltip", 6);
    tip.Get<Rect>()->Sized(250, 0);
    tip.Get<Stack>()->Padding(14).fits = true;
    Engine::BoxStyle frame{.fill = Theme::GetColour("surfaceDarkControl"), .radius = 14};
    Theme::AddShadow(frame, "panel");
    tip.Add<Engine::Box>().style = frame;
    auto& group = tip.Add<Engine::CanvasGroup>();
    group.alpha = 0;
    group.blocksPointer = false;
    auto& lines = Ui::Column(tip, "lines", 6);
    lines.Get<Stack>()->fits = true;
    auto& texts = tip.Add<ItemInspectorUI>();
    texts.m_InspectorPanel = lines;
    texts.m_NameText = AddText(lines, "", 18);
    auto& description = AddText(lines, "", 16, "textOnDark", false);
    description.wraps = true;
    texts.m_DescriptionText = description;
    auto& figures = Ui::Row(lines, "figures", 12);
    figures.Get<Rect>()->Sized(0, 20);
    texts.m_StackText = AddText(figures, "", 15, "textOnDark");
    texts.m_StackObject = texts.m_StackText->Owner();
    texts.m_WeightText = AddText(figures, "", 15, "textOnDarkMuted");
    auto& inspection = page.Add<ItemInspectionUI>();
    inspection.m_CanvasGroup = group;
    inspection.m_Texts = texts;
    auto& hint = AddText(tip, "", 16, "textOnDark", false);
    hint.wraps = true;
    inspection.m_Hint = hint;
    return inspection;
}

/// Two tabs, one for the details and one for the recipes. Hidden recipes stay open, so that what is being made gets
/// finished.
void AddPages(SceneObject& root, SceneObject& page, PanelUI& details, PanelUI& recipes) {
    auto& tabs = Ui::Row(page, "pages", 6);
    tabs.Get<Rect>()->At({0, 1}, {24, -16}).Sized(360, 56);
    auto& pack = AddButton(tabs, ControlStyle::Dark, "Pack", "backpack");
    auto& make = AddButton(tabs, ControlStyle::Dark, "Make", "hammer");
    pack.Owner().Add<StackItem>().grow = make.Owner().Add<StackItem>().grow = 1;
    const auto show = [&pack, &make, &details, &recipes](bool making) {
        pack.SetSelected(!making);
        make.SetSelected(making);
        details.Show(!making);
        recipes.CanvasGroup()->alpha = making ? 1.0f : 0.0f;
        recipes.SetIsInteractable(making);
    };
    pack.OnClick.Add(&recipes, [show] { show(false); });
    make.OnClick.Add(&recipes, [show, &recipes] {
        recipes.Show(true);
        show(true);
    });
    recipes.onToggled.Add(&pack, show);
    root.Get<PanelUI>()->onToggled.Add(&pack, [show](bool shown) {
        if (shown) show(false);
    });
}

}  // namespace

void AddInventoryScreen(SceneObject& screen, SceneObject& hud) {
    auto& canvas = ScreenParts::AddCanvas(screen, "pack", 20);
    auto& root = Ui::AddBox(canvas, "root", {.fill = Theme::GetColour("scrim")}).Owner();
    root.Get<Rect>()->Fill();
    root.Add<Engine::CanvasGroup>().alpha = 0;
    root.Add<PanelUI>().m_ShowAudio = {"pickup"};
    auto& selector = root.Add<ItemSelectorUI>();
    auto& mover = root.Add<ItemAutoMover>();
    mover.m_WieldableTags = {"Tool"};
    mover.m_ClothingTags = {"Head", "Torso", "Legs", "Feet"};
    selector.m_AutoMoveItemCallback.Add(&mover, [&mover](ItemSlotUI& slot) { mover.TryAutoMove(slot); });
    auto& drag = root.Add<ItemDragHandler>();
    const auto sounds = [&drag](auto& event, const char* clip) {
        event.Add(&drag, [sound = Trekmont::SoundPlayer{clip}](const auto&) mutable { sound.Play2D(0.5f); });
    };
    sounds(drag.m_DragStartCallback, "fold");
    sounds(drag.m_DragEndCallback, "place_soft");

    auto& page = ScreenParts::AddPage(root);
    auto& columns = Ui::Row(page, "columns", 0);
    columns.Get<Rect>()->Fill(24, 88, 24, 20);
    columns.Get<Stack>()->along = Stack::Place::Middle;
    auto& left = AddPlace(columns, "left", 316);
    AddSeam(columns);
    auto& middle = AddPlace(columns, "middle", 504);
    AddSeam(columns);
    auto& right = AddPlace(columns, "right", 380);
    auto& you = AddCharacterPanel(left, screen);
    auto& sales = AddStationPanels(left);
    auto& pack = AddPack(middle);
    auto& details = AddDetails(right, selector);
    auto& crafting = AddRecipes(right);
    auto& workbench = right.Add<CraftingStationUI>();
    workbench.m_CraftingUI = crafting;
    workbench.m_Beside = you;
    root.Add<ObjectInspectControllerUI>();

    using enum InventoryInspectState;
    auto& panels = canvas.Add<InventoryPanelsManagerUI>();
    panels.leftGroup = sales;
    EventManager::computerScreenEnter.Add(&panels, [&panels] { panels.disableInventoryUI = true; });
    EventManager::computerScreenExit.Add(&panels, [&panels] { panels.disableInventoryUI = false; });
    panels.m_PanelsToShowOnInspection = {{Everything, root.Get<PanelUI>()}, {Everything, pack}, {Default, you}};
    AddPages(root, page, details, *crafting.m_CraftingPanel);
    ScreenParts::HideWhileShown(hud, *root.Get<PanelUI>());
    AddMoney(page);

    auto& keys = canvas.Add<PlayerUIInventoryInput>();
    keys.close = ScreenParts::AddIconButton(page, "close pack", "close");
    keys.close->Owner().Get<Rect>()->At({1, 1}, {-24, -16});
    keys.close->key = KeyCode::Escape;
    BoundKey::Bind(*keys.close, Inputs::InputKeyType::Pack, true);
    keys.open = ActionKeyMaker::AddAtSide(hud, {"Pack", "backpack"}, Inputs::InputKeyType::Pack, 92).button;

    auto& front = ScreenParts::AddCanvas(screen, "over the wheel", 21);
    auto& ghost = ItemSlotTemplate.Make(&ScreenParts::AddPage(front));
    ghost.name = "dragged";
    for (auto* graphic : ghost.GetAllInChildren<Engine::Graphic>(Engine::Inactive::Include))
        graphic->takesPointer = false;
    ghost.Add<Engine::CanvasGroup>().blocksPointer = false;
    ghost.Get<Engine::Box>()->SetEnabled(false);
    drag.m_DraggedSlot = *ghost.Get<ItemSlotUI>();
    keys.m_PointerMovedCallback.Add(&AddTooltip(page), &ItemInspectionUI::OnPointerMoved);
}

}  // namespace Velmora
