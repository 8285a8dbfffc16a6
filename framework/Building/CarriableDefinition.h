#pragma once

#include <algorithm>
#include <utility>
#include <vector>

#include "framework/Audio/SoundPlayer.h"
#include "framework/Building/BuildMaterialsDatabase.h"
#include "framework/_Core/ObjectDropSettings.h"

namespace Engine {
class Template;
}

namespace Trekmont::BuildingSystem {

/// A kind of building material that lies about and is carried in the arms, one object for one unit.
struct CarriableDefinition {
    int m_Id = 0;
    BuildMaterialReference m_BuildMaterial;
    int m_MaxCarryCount = 1;
    const Engine::Template* m_Wieldable = nullptr;  // what the arms show
    const Engine::Template* m_Carriable = nullptr;  // what lies in the world
    ObjectDropSettings m_DropSettings;
    mutable SoundPlayer m_CarrySound;

    /// All kinds; the scene sets them.
    static const std::vector<const CarriableDefinition*>& Definitions() { return s_Definitions; }
    static void SetDefinitions(std::vector<const CarriableDefinition*> all) { s_Definitions = std::move(all); }
    static const CarriableDefinition* GetCarriableWithId(int id) {
        const auto found = std::ranges::find(s_Definitions, id, &CarriableDefinition::m_Id);
        return found == s_Definitions.end() ? nullptr : *found;
    }

private:
    inline static std::vector<const CarriableDefinition*> s_Definitions;
};

}  // namespace Trekmont::BuildingSystem
