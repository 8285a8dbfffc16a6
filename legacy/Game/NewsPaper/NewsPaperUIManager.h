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

/// What is printed in the paper is only a grey blur to who doesn't care yet.
class NewsPaperUIManager : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::Label>> newsPaperTexts;

    void GetNewsPaper(const Velmora::Game::PlayerDatabase& playerData) const;
    void OnStart() override;
};

}  // namespace Hollwick
