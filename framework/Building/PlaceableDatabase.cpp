/*
 * Flattens the categories of templates into one list of entries, and answers questions about it by
 * id, name, index or category. GenerateDictionaries has to run first, since the lookups read what
 * it fills. The static getters go through the shared Instance and give an empty result when there
 * is none.
 */
#include "framework/Building/PlaceableDatabase.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Placeable.h"

namespace Trekmont {
namespace {

const BuildingSystem::Placeable* PlaceableOf(const Engine::Template* piece) {
    // Reads the component from the template's prototype, so nothing has to be put into the world
    // for it.
    return piece ? piece->Prototype().Get<BuildingSystem::Placeable>() : nullptr;
}

}  // namespace

void PlaceableDatabase::GenerateDictionaries() {
    m_Placeables.clear();
    for (const auto& category : m_PlaceableCategories) {
        for (const auto* piece : category.Placeables) {
            const auto* placeable = PlaceableOf(piece);
            // Empty places and templates without a placeable are skipped, so an index in
            // m_Placeables can differ from the place in a category.
            if (!placeable) continue;
            std::string name = placeable->m_PlaceableName;
            if (name.empty()) {
                // The fallback goes into the entry alone; the placeable's own name stays empty.
                name = piece->Name();
                Engine::Log::Warning("Buildable with prefab '" + name + "' does not have a set name.");
            }
            // A repeated name is reported, but its entry is still added.
            if (Find(m_Placeables, name, &Entry::name)) Engine::Log::Warning("two buildables are named " + name);
            m_Placeables.push_back({placeable->m_PlaceableId, name, category.Name + "/" + name, piece});
        }
    }
    // These come after the loop, when the list is complete.
    Fill(m_PlaceablesById, m_Placeables, &Entry::id);
    Fill(m_PlaceablesByName, m_Placeables, &Entry::name);
    Fill(m_PlaceableCategoryDictionary, m_PlaceableCategories, &Category::Name);
}

const std::vector<PlaceableDatabase::Entry>& PlaceableDatabase::Entries() {
    // The function returns a reference, so the empty list must outlive the call.
    static const std::vector<Entry> none;
    return Instance ? Instance->m_Placeables : none;
}

const Engine::Template* PlaceableDatabase::GetPlaceableById(int id) {
    return Instance ? PieceOf(LookUp(Instance->m_PlaceablesById, id)) : nullptr;
}
const Engine::Template* PlaceableDatabase::GetPlaceableByName(const std::string& name) {
    return Instance ? PieceOf(LookUp(Instance->m_PlaceablesByName, name)) : nullptr;
}
const Engine::Template* PlaceableDatabase::GetPlaceableAtIndex(int index) { return PieceOf(AtIndex(Entries(), index)); }
std::string PlaceableDatabase::GetNameOfPlaceable(int id) {
    const auto* entry = Find(Entries(), id, &Entry::id);
    return entry ? entry->name : "";
}
int PlaceableDatabase::GetIndexOfPlaceable(int placeableId) { return IndexOf(Entries(), placeableId, &Entry::id); }

const PlaceableDatabase::Category* PlaceableDatabase::GetCategory(const std::string& categoryName) {
    return Instance ? LookUp(Instance->m_PlaceableCategoryDictionary, categoryName) : nullptr;
}

int PlaceableDatabase::GetIndexInCategory(int placeableId, const std::string& categoryName) {
    const auto* category = GetCategory(categoryName);
    if (!category) return -1;
    return IndexOf(category->Placeables, placeableId, [](const Engine::Template* piece) {
        const auto* placeable = PlaceableOf(piece);
        // A place without a placeable still takes up an index: if the first is empty, the piece
        // after it has index 1.
        return placeable ? placeable->m_PlaceableId : -1;
    });
}

std::vector<std::string> PlaceableDatabase::GetPlaceableNames() { return NamesOf(Entries(), &Entry::name); }
std::vector<std::string> PlaceableDatabase::GetPlaceableNamesFull() { return NamesOf(Entries(), &Entry::fullName); }

}  // namespace Trekmont
