/*
 * Looks up building materials by id, name or position in the database's current instance. The
 * static lookups go through All, which gives an empty list when there is no instance.
 * BuildMaterialReference holds an id and resolves it on each call, so it keeps no pointer into the
 * list.
 */
#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Utilities/AssetDatabase.h"
#include "framework/Utilities/AssetReference.h"

namespace Trekmont {

struct BuildingMaterialInfo {
    std::string m_Name;
    int m_Id = 0;
    std::string m_Icon;
    std::string m_Description;
    int m_Item = 0;  // the item that stands for it in the inventory
    // Mutable so that it can be played through the const pointers that the lookups return.
    mutable SoundPlayer m_UseAudio;
};

/// What building uses up.
class BuildMaterialsDatabase : public AssetDatabase<BuildMaterialsDatabase> {
public:
    std::vector<BuildingMaterialInfo> m_BuildingMaterials;

    static const BuildingMaterialInfo* GetBuildingMaterialById(int id) {
        return Find(All(), id, &BuildingMaterialInfo::m_Id);
    }
    static const BuildingMaterialInfo* GetBuildingMaterialByName(const std::string& name) {
        return Find(All(), name, &BuildingMaterialInfo::m_Name);
    }
    static const BuildingMaterialInfo* GetBuildingMaterialAtIndex(int index) { return AtIndex(All(), index); }
    static int GetIndexOfBuildingMaterial(int id) { return IndexOf(All(), id, &BuildingMaterialInfo::m_Id); }
    static std::vector<std::string> GetBuildingMaterialNames() { return NamesOf(All(), &BuildingMaterialInfo::m_Name); }

private:
    static const std::vector<BuildingMaterialInfo>& All() {
        // Static, because a reference to it is returned; an ordinary local would be gone by then.
        static const std::vector<BuildingMaterialInfo> none;
        return Instance ? Instance->m_BuildingMaterials : none;
    }
};

struct BuildMaterialReference : AssetReference<int> {
    using AssetReference::AssetReference;
    const BuildingMaterialInfo* GetMaterial() const { return BuildMaterialsDatabase::GetBuildingMaterialById(m_Value); }
    std::string ToString() const {
        // An id without a material gives an empty name.
        const auto* material = GetMaterial();
        return material ? material->m_Name : "";
    }
};

}  // namespace Trekmont
