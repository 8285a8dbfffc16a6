#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Velmora::Game {
class PlayerDatabase;
}

namespace Hollwick {

/// The printed pages. They are a grey blur to a player without the skill.
class NewsPaperUIManager : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::Label>> newsPaperTexts;

    void GetNewsPaper(const Velmora::Game::PlayerDatabase& playerData) const;
    void OnStart() override;
};

}  // namespace Hollwick
