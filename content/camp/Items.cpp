/*
 * Turns the entries of one JSON file into the game's item database and into the pickups that lie
 * in the world. Entries reads the file once, and all else here looks things up in that list, by
 * item name. ReadDatabase makes an ItemInfo of each entry in two steps: ReadItem for what stands
 * alone, then Connect for what names other items. Pickups are built by BuildAnyPickup, either
 * through a template that PickupOf keeps, or straight into a given object by Lay. FillDatabase
 * hands the finished databases to the scene's singleton.
 */
#include "content/camp/Items.h"

#include <algorithm>
#include <map>
#include <nlohmann/json.hpp>

#include "content/camp/GroundedVisual.h"
#include "content/camp/ItemHeap.h"
#include "content/camp/Pieces.h"
#include "content/camp/Smoulders.h"
#include "content/camp/TopplesOver.h"
#include "content/data/BuildingData.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Material.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/DataFile.h"
#include "framework/Building/BuildMaterialsDatabase.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickupWithAttachments.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableInitialize.h"

namespace Velmora::Items {
namespace {

using Engine::SceneObject;
using Engine::Template;
using nlohmann::json;
using Trekmont::ItemDatabase;
using Trekmont::InventorySystem::ItemInfo;
using Trekmont::InventorySystem::ItemPropertyType;

constexpr const char* File = "data/items.json";

/// For an object that already has its collider.
template <class Pickup = Trekmont::ItemPickup>
void MakePickup(SceneObject& object, const std::string& name) {
    object.SetLayer(Engine::Layers::Interactable);
    object.Add<Engine::Rigidbody>().SetMass(1);
    object.Add<OutlinableZumo>();
    auto& pickup = object.Add<Pickup>();
    pickup.m_PickUpSound = {"pickup"};
    pickup.m_PrimaryFlags = Trekmont::InventorySystem::ItemContainerFlags::Holster;  // at hand, if it is a tool
    object.Add<Trekmont::SaveableObject>().m_PrefabID = name;
}

template <class Pickup = Trekmont::ItemPickup>
void BuildPickup(SceneObject& object, const std::string& name, const json& entry) {
    const float scale = entry.value("scale", 1.0f);
    const json worn = entry.value("worn", json::object());
    auto cloth =
        worn.empty() ? nullptr : Cloth(worn.at("main").get<std::string>(), worn.at("second").get<std::string>());
    auto& look = object.AddChild("look");
    AddModel(look, entry.at("model").get<std::string>(), {}, 0, std::move(cloth)).SetLocalScale(scale);
    MakeSolid(object, false);
    auto& box = *object.Get<Engine::BoxCollider>();
    // The scale is set on the model and not on the object that has the collider, so the box has to
    // be scaled by hand.
    const auto size = box.Size() * scale;
    // No side of the box is less than 0.12, however thin the thing. A size of 0.3, 0.05, 0.2 gets
    // a box of 0.3, 0.12, 0.2, and toSpare, half the surplus, is 0, 0.035, 0.
    box.SetSize(glm::max(size, Engine::Vec3(0.12f)));
    box.SetCentre(box.Centre() * scale);
    look.Add<GroundedVisual>().toSpare = (box.Size() - size) * 0.5f;
    // The size without the padding; ItemHeap spaces its pieces by it.
    object.Add<TopplesOver>().size = size;
    MakePickup<Pickup>(object, name);
    using enum Trekmont::InventorySystem::ItemContainerFlags;
    // Has to come after MakePickup, which sets Holster for every pickup.
    if (!worn.empty()) object.Get<Pickup>()->m_PrimaryFlags = Equipment;  // put on at once, if nothing is worn there
    if (entry.value("smoulders", false)) object.Add<Smoulders>();
}

const json& Entries() {
    // Loaded at the first call and kept until the program ends, so references to single entries
    // stay valid. A file without "items" gives an empty list.
    static const json entries = Engine::DataFile::Load(File).value("items", json::array());
    return entries;
}

const json& EntryOf(const std::string& item) {
    const auto found = std::ranges::find_if(Entries(), [&](const json& entry) { return entry.at("name") == item; });
    if (found == Entries().end()) throw std::runtime_error("there is no item " + item);
    return *found;
}

/// What can be attached to an item, and where. Every item with the tag of that name fits.
constexpr std::pair<const char*, Property> Attachments[] = {{"Sight", Sight}, {"Magazine", Magazine}};

// Gives the pickup a hidden model for every item that could be attached, at the place that "takes"
// names for its tag: two items tagged Sight mean two models in the same spot. The collider is made
// before them, so they don't enlarge it.
void BuildWithAttachments(SceneObject& object, const std::string& name, const json& entry) {
    using Pickup = Trekmont::ItemPickupWithAttachments;
    BuildPickup<Pickup>(object, name, entry);
    for (const auto& [tag, property] : Attachments) {
        for (const auto& other : Entries()) {
            if (other.value("tag", "") != tag || !entry.at("takes").contains(tag)) continue;
            const auto& at = entry.at("takes").at(tag);
            // Child 0 is the look, because BuildPickup adds it before anything else. The entry's
            // "scale" is on the main model alone, so this position is not multiplied by it.
            auto& model = AddModel(object.Child(0), other.at("model").get<std::string>(), {at[0], at[1], at[2]});
            model.SetActive(false);
            object.Get<Pickup>()->m_Configurations.push_back({property, other.at("id"), model});
        }
    }
}

void BuildAnyPickup(SceneObject& object, const std::string& name, const json& entry) {
    if (entry.contains("takes")) BuildWithAttachments(object, name, entry);
    else BuildPickup(object, name, entry);
}

const Template* PickupOf(const json& entry) {
    // An item without a model has no pickup of its own; ItemHeap then shows the backpack.
    if (!entry.contains("model")) return nullptr;
    static std::map<std::string, Template> known;
    const std::string name = "Pickup " + entry.at("name").get<std::string>();
    // The name is copied, since the template may run this after the call has returned. The entry
    // can be a reference, as the list from Entries outlives it.
    const auto build = [name, &entry](SceneObject& object) {
        BuildAnyPickup(object, name, entry);
        object.Get<Trekmont::ItemPickup>()->m_Item = entry.at("id");
    };
    // The first name is the key, the second goes to the Template. A known name gives back the
    // template made before, and a map doesn't move its elements, so the pointers kept in m_Pickup
    // hold while more are added.
    return &known.try_emplace(name, name, build).first->second;
}

void ReadProperties(const json& entry, ItemInfo& item) {
    // A pair of numbers stands for a random first value between them.
    const auto add = [&](const char* key, Property id, ItemPropertyType type, const json& value) {
        // So [10, 20] gives a range from 10 to 20, and a plain 15 a fixed 15.
        auto& property = item.m_Properties.emplace_back(key, id, type);
        property.m_UseRandomValue = value.is_array();
        if (value.is_array()) property.m_RandomValueRange = {value.at(0).get<float>(), value.at(1).get<float>()};
        else property.m_FixedValue = value.get<float>();
    };
    if (entry.contains("durability")) add("Durability", Durability, ItemPropertyType::Float, entry.at("durability"));
    for (const auto& [key, id] :
         {std::pair{"hunger", Hunger}, std::pair{"thirst", Thirst}, std::pair{"health", Health}}) {
        if (entry.contains(key)) add(key, id, ItemPropertyType::Float, entry.at(key));
    }
    if (entry.contains("fuel")) add("fuel", Fuel, ItemPropertyType::Float, entry.at("fuel"));
    for (const auto& [tag, id] : Attachments) {
        const bool takes = entry.contains("takes") && entry.at("takes").contains(tag);
        // An attachment property holds an item's id, so an empty place is marked by the id of the
        // null item.
        const auto none = static_cast<float>(ItemDatabase::NullItem.m_Id);
        if (takes) add(tag, id, ItemPropertyType::Attachment, none);
    }
    for (const auto& [key, id] : {std::pair{"ammo", Ammo}, {"fire mode", FireMode}}) {
        if (entry.contains(key)) add(key, id, ItemPropertyType::Integer, entry.at(key));
    }
    if (entry.contains("cooks")) add("cooked", CookedAmount, ItemPropertyType::Float, 0);
}

ItemInfo ReadItem(const json& entry) {
    // Fields read with "at" are required: if one is missing it throws, and ReadDatabase stops
    // there. Those read with "value" have a default.
    ItemInfo item(entry.at("id"), entry.at("name"));
    item.m_Description = item.m_Name + " text";
    item.m_Icon = entry.at("icon");
    item.m_WornOutIcon = entry.value("icon worn out", "");
    item.m_StackSize = entry.at("stack");
    item.m_Weight = entry.at("weight");
    item.itemSellPrice = entry.at("price");
    if (entry.contains("worn")) {
        const std::string cloth = entry.at("worn").at("main");
        // The icon takes the main colour only, so the second cloth doesn't matter and the main one
        // is passed twice.
        item.m_IconColour = Cloth(cloth, cloth)->slots[Engine::Material::Main];
    }
    item.m_Tag = entry.value("tag", ItemDatabase::Untagged);
    item.m_Pickup = PickupOf(entry);
    item.automatID = entry.value("look", 0);
    item.petCanEat = entry.value("for pets", false);
    item.cannotBeThrownGround = entry.value("kept", false);
    ReadProperties(entry, item);
    return item;
}

/// Fills in what refers to other items, once all are known.
void Connect(const json& entry, ItemInfo& item, const std::map<std::string, int>& ids) {
    if (entry.contains("cooks")) {
        // Properties hold floats, so the id is converted. A name that no entry has throws here, as
        // it does for rounds and blueprints.
        const auto output = static_cast<float>(ids.at(entry.at("cooks")));
        item.m_Properties.push_back({"cooked output", CookedOutput, ItemPropertyType::Item, output});
    }
    if (entry.contains("rounds")) item.m_Rounds = ids.at(entry.at("rounds"));
    if (!entry.contains("make")) return;
    const auto& make = entry.at("make");
    auto& crafting = item.m_Crafting;
    crafting.m_HasBlueprint = crafting.m_IsCraftable = true;
    crafting.m_CraftLevel = make.at("level");
    crafting.m_CraftDuration = make.at("seconds");
    // Read only for items with "make", so nothing without a blueprint can be allowed to be
    // dismantled here.
    crafting.m_AllowDismantle = entry.value("apart", false);
    // With "of" as {"Rope": 2}, the blueprint gets the id of Rope and the amount 2.
    for (const auto& [name, amount] : make.at("of").items()) {
        crafting.m_Blueprint.emplace_back(ids.at(name), amount.get<int>());
    }
}

std::shared_ptr<ItemDatabase> ReadDatabase() {
    auto database = std::make_shared<ItemDatabase>();
    try {
        std::map<std::string, int> ids;
        // All ids are gathered first, so an entry may refer to one further down. Names should be
        // unique: here the last of two would win, in EntryOf the first.
        for (const auto& entry : Entries()) ids[entry.at("name")] = entry.at("id");
        for (const auto& entry : Entries()) {
            const std::string category = entry.at("category");
            auto& categories = database->m_Categories;
            // Only the latest category is compared, so entries of one category must stand together
            // in the file. The order food, tools, food would give three categories, two of them of
            // the same name.
            if (categories.empty() || categories.back().m_Name != category) categories.push_back({category, {}});
            auto item = ReadItem(entry);
            Connect(entry, item, ids);
            // Added only when it is complete, so an entry that throws leaves no half-read item
            // behind.
            categories.back().m_Items.push_back(std::move(item));
        }
    } catch (const std::exception& error) {
        // One bad entry ends the reading, but the items before it stay in the database, and the
        // caller still gets one.
        Engine::DataFile::Complain(File, "items", error.what());
    }
    return database;
}

void BuildSack(SceneObject& object, const std::string& name) {
    // The collider comes first, as MakePickup expects it. Show replaces this size with one that
    // fits the pieces; the backpack keeps it.
    object.Add<Engine::BoxCollider>().SetSize(Engine::Vec3(0.3f));
    MakePickup(object, name);
    object.Add<ItemHeap>();
}

}  // namespace

const Template Sack("Pickup Sack", [](SceneObject& object) { BuildSack(object, "Pickup Sack"); });

int IdOf(const std::string& item) { return EntryOf(item).at("id"); }
// "rounds" holds the name of another item, hence the second lookup.
int RoundsOf(const std::string& weapon) { return IdOf(EntryOf(weapon).at("rounds")); }
const Template& PickupOf(const std::string& item) { return *PickupOf(EntryOf(item)); }

void Lay(SceneObject& object, const std::string& item, int count) {
    const auto& entry = EntryOf(item);
    if (count > 1) BuildSack(object, "");
    else BuildAnyPickup(object, "", entry);
    auto& pickup = *object.Get<Trekmont::ItemPickup>();
    // BuildSack sets no item, and ItemHeap does nothing at its start without one, so it has to be
    // given here.
    pickup.m_Item = entry.at("id");
    pickup.m_ItemCount = count;
}

std::vector<Garment> Garments() {
    std::vector<Garment> garments;
    for (const auto& entry : Entries()) {
        if (!entry.contains("worn")) continue;
        const auto& worn = entry.at("worn");
        garments.push_back({entry.at("id"), worn.at("part"), worn.at("main"), worn.at("second")});
    }
    return garments;
}

void FillDatabase() {
    auto& data = *Engine::Scenes::FindFirst<Game::SingletonScriptableInitialize>();
    data.itemDatabase = ReadDatabase();
    data.buildMaterialsDatabase = std::make_shared<Trekmont::BuildMaterialsDatabase>();
    data.placeableDatabase = MakeBuildingData();
    // Comes last, because it takes both of the databases made just above.
    AddPieces(*data.placeableDatabase, *data.buildMaterialsDatabase);
}

}  // namespace Velmora::Items
