#pragma once

#include "engine/text/Wording.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Casino {

/// A game that is paid for before it is decided. A saved game doesn't keep its cards or its rolling ball: what it owes
/// the player is his again when he returns.
class OpenStakes : public Trekmont::ISaveableComponent {
public:
    Engine::ValueList SaveMembers() final { return {Owed()}; }
    void LoadMembers(const Engine::ValueList& members) final;

protected:
    /// Nothing between two games.
    virtual int Owed() const = 0;
    /// For who has left before it was decided.
    static Engine::Wording OutcomeOf(int returned);
};

}  // namespace Casino
