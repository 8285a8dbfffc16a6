#pragma once

#include "engine/text/Wording.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Casino {

/// A game that is paid for before it is decided. A saved game doesn't keep its cards or its rolling ball: the player
/// gets back what it owes him when he returns.
class OpenStakes : public Trekmont::ISaveableComponent {
public:
    Engine::ValueList SaveMembers() final { return {Owed()}; }
    void LoadMembers(const Engine::ValueList& members) final;

protected:
    /// 0 between two games.
    virtual int Owed() const = 0;
    /// For a player who left before it was decided.
    static Engine::Wording OutcomeOf(int returned);
};

}  // namespace Casino
