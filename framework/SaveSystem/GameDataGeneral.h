#pragma once

#include "engine/storage/Record.h"

namespace Trekmont {

/// How long the game has been played, over all stores.
class GameDataGeneral : public Engine::Record {
public:
    bool thirtyMinutesPlayed = false;
    bool oneHourPlayed = false;
    bool twoHourPlayed = false;
    bool threeHourPlayed = false;
    bool fourHourPlayed = false;
    bool sixHourPlayed = false;
    bool tenHourPlayed = false;
    bool twentyHourPlayed = false;
    bool resetTargetFrame_OneTime = true;
    int lastSaveId = -1;

    Engine::DateTime DateTime() const { return m_DateTime; }
    void SetDateTime(Engine::DateTime value) { m_DateTime = value; }
    float GameplayTimer() const { return static_cast<float>(gameplayTimer); }

    /// Marks the next milestone when it is reached: one at a time.
    void AddPlayTime(double seconds);
    void Visit(Engine::Fields& fields) override;

private:
    Engine::DateTime m_DateTime = Engine::DateTime::Now();
    double gameplayTimer = 0;  // as a float it would stop growing after a few days of play
};

}  // namespace Trekmont
