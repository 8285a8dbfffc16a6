#pragma once

#include <string>
#include <vector>

#include "framework/Building/PlaceableDatabase.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Template;
}

namespace Trekmont::UISystem {

class BuildableSlotUI;

/// A chapter of the book: the pieces of one category. Touching one closes the book and begins to build.
class BookBuildableUI : public PlayerUIBehaviour {
public:
    std::string m_BuildableCategory;
    std::vector<PlaceableReference> m_CustomBuildables;       // from other categories, after its own
    std::vector<Engine::Ref<BuildableSlotUI>> m_CustomSlots;  // placed by hand
    Engine::Ref<const Engine::Template> m_Template;
    Engine::Ref<Engine::SceneObject> m_TemplateSpawnRect;

    void OnAttachment() override;

private:
    void AddSlot(const Engine::Template& piece);
    void StartBuilding(const Engine::Template& piece);
};

}  // namespace Trekmont::UISystem
