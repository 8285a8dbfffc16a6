/*
 * Holds what building shares across the game: templates by category, preview materials and layer
 * masks. The public fields are the source; GenerateDictionaries derives the private entries and
 * dictionaries from them, and the static lookups read those. Callers go through static getters and
 * needn't hold the instance, but must expect null, empty or zero results. PlaceableReference keeps
 * just an id and resolves it through these lookups.
 */
#pragma once

#include <memory>

#include "engine/physics/Layers.h"
#include "framework/Utilities/AssetDatabase.h"
#include "framework/Utilities/AssetReference.h"

namespace Engine {
class Material;
class Template;
}  // namespace Engine

namespace Trekmont {

/// Everything that can be built, and what building needs to know.
class PlaceableDatabase : public AssetDatabase<PlaceableDatabase> {
public:
    /// Of the pieces that join structures.
    static constexpr const char* k_CustomBuildingCategoryName = "Custom Building";

    struct Category {
        std::string Name;
        // Plain pointers that own nothing, so the templates must live at least as long as the
        // database.
        std::vector<const Engine::Template*> Placeables;  // with a BuildingSystem::Placeable each
    };
    // The order of the categories, and of the pieces in them, sets the order of the entries and so
    // their indices.
    std::vector<Category> m_PlaceableCategories;
    const Engine::Template* m_Structure = nullptr;
    std::shared_ptr<Engine::Material> m_PlacementAllowedMaterial;
    std::shared_ptr<Engine::Material> m_PlacementDeniedMaterial;
    Engine::LayerMask m_FreePlacementMask = 0;  // pieces with sockets for others
    Engine::LayerMask m_EntityMask = 0;         // people and the like, who must not be built in
    int m_BuildableMask = 0;                    // the layer of finished pieces
    int m_BuildablePreviewMask = 0;             // and that of all others

    static const Engine::Template* GetStructurePrefab() { return Instance ? Instance->m_Structure : nullptr; }
    // Hands out the shared material itself, not a copy: a change to it shows wherever it is used.
    static std::shared_ptr<Engine::Material> GetPlaceAllowedMaterial() {
        return Instance ? Instance->m_PlacementAllowedMaterial : nullptr;
    }
    static std::shared_ptr<Engine::Material> GetPlaceDeniedMaterial() {
        return Instance ? Instance->m_PlacementDeniedMaterial : nullptr;
    }
    // Without a database the mask is 0, which names no layer.
    static Engine::LayerMask GetFreePlacementMask() { return Instance ? Instance->m_FreePlacementMask : 0; }
    static Engine::LayerMask GetCharacterMask() { return Instance ? Instance->m_EntityMask : 0; }
    static int GetBuildableMask() { return Instance ? Instance->m_BuildableMask : 0; }
    static int GetBuildablePreviewMask() { return Instance ? Instance->m_BuildablePreviewMask : 0; }

    // Null for an unknown id, so test the result before use.
    static const Engine::Template* GetPlaceableById(int id);
    static const Engine::Template* GetPlaceableByName(const std::string& name);
    // Counts through all categories in a row, unlike GetIndexInCategory.
    static const Engine::Template* GetPlaceableAtIndex(int index);
    /// Empty for an unknown one.
    static std::string GetNameOfPlaceable(int id);
    static int GetIndexOfPlaceable(int placeableId);
    static const Category* GetCategory(const std::string& categoryName);
    // -1 if there is no such category.
    static int GetIndexInCategory(int placeableId, const std::string& categoryName);
    static std::vector<std::string> GetPlaceableNames();
    /// "Walls/Door frame".
    static std::vector<std::string> GetPlaceableNamesFull();

private:
    // One row for a template that has a placeable. The name can be the template's own, where the
    // placeable has none.
    struct Entry {
        int id;
        std::string name;
        std::string fullName;
        const Engine::Template* piece;
    };
    void GenerateDictionaries() override;
    static const std::vector<Entry>& Entries();
    // Passes null on, so a failed lookup needs no test of its own.
    static const Engine::Template* PieceOf(const Entry* entry) { return entry ? entry->piece : nullptr; }

    std::vector<Entry> m_Placeables;
    // This and the next two are derived data: after a change to the categories they are out of
    // date until GenerateDictionaries runs again.
    Dictionary<int, Entry> m_PlaceablesById;
    Dictionary<std::string, Entry> m_PlaceablesByName;
    Dictionary<std::string, Category> m_PlaceableCategoryDictionary;
};

// Looks the piece up anew at each call instead of keeping a pointer. It can therefore exist before
// the database does, and gives null until the id is known there.
struct PlaceableReference : AssetReference<int> {
    using AssetReference::AssetReference;
    const Engine::Template* GetPlaceable() const { return PlaceableDatabase::GetPlaceableById(m_Value); }
    std::string ToString() const { return PlaceableDatabase::GetNameOfPlaceable(m_Value); }
};

}  // namespace Trekmont
