#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// How far the player got in the earlier game's tutorial.
class TutorialData : public Engine::Record {
public:
    bool tutorialCompleted = false;
    int currentTutorialIndex = 0;

    void Visit(Engine::Fields& fields) override {
        fields("tutorialCompleted", tutorialCompleted)("currentTutorialIndex", currentTutorialIndex);
    }
};

}  // namespace Hollwick
