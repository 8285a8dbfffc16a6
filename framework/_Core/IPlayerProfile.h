#pragma once

#include "engine/core/Ref.h"

namespace Trekmont {

/// What the player has reached, as far as the world, its things and the game mode need it. The game keeps the rest.
class IPlayerProfile {
public:
    virtual ~IPlayerProfile() = default;
    /// None in scenes without a profile.
    inline static Engine::Ref<IPlayerProfile> Current;

    virtual int Level() const = 0;
    /// The player has appeared in the shop before.
    virtual bool HasAppeared() const = 0;
    virtual void SetHasAppeared() = 0;
    /// Has learnt how to keep a pet; if not, he is told what he lacks.
    virtual bool MayKeepPets() const = 0;
    /// Nothing is taken when there is too little; he is told.
    virtual bool TryPay(int price) = 0;
    virtual double Money() const = 0;
    virtual void Earn(int money) = 0;
    /// As the clock shows it.
    virtual void NoteTime(int hour, int minute, float dayDurationInMinutes) = 0;
};

}  // namespace Trekmont
