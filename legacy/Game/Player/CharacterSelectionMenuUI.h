#pragma once

#include <vector>

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class CharacterSelectionTemplate;

/// Asks a new player which character he wants to be. It can't be skipped.
class CharacterSelectionMenuUI : public TownPage {
public:
    const Engine::Template* m_MapSelectionTemplate = nullptr;
    Engine::Ref<Engine::SceneObject> m_SpawnRoot;

    void GoBack() override {}

    void OnFrame() override;

protected:
    void OnOpened() override;

private:
    void SetupTemplates();
    void Select(std::size_t index);
    void NextButtonClick(std::size_t index);

    std::vector<Engine::Ref<CharacterSelectionTemplate>> characterSelectionTemplateList;
};

}  // namespace Hollwick
