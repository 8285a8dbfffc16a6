/*
 * Pairs a target with a running count for one kind of action, and passes both to Visit together,
 * so that a step that is half done keeps its count.
 */
#pragma once

#include "engine/storage/Record.h"
#include "store/Tutorial/PlayerTutorialActionType.h"

namespace Velmora::Game::Tutorial {

/// An action to be done a number of times.
class TutorialRequirements : public Engine::Record {
public:
    PlayerTutorialActionType requirementType = PlayerTutorialActionType::ProductOrdered;
    int requirementCount = 1;
    int completedCount = 0;

    // Compares with "at least", as nothing here caps the count: 4 of 3 is done too, and a target
    // of 0 is done from the start.
    bool Completed() const { return completedCount >= requirementCount; }
    void Visit(Engine::Fields& fields) override {
        fields("requirementType", requirementType)("requirementCount", requirementCount);
        fields("completedCount", completedCount);
    }
};

}  // namespace Velmora::Game::Tutorial
