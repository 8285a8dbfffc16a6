/*
 * Adds up play time and marks milestones from half an hour to twenty hours. Visit passes the total
 * on as a float, while the running sum is kept as a double.
 */
#include "framework/SaveSystem/GameDataGeneral.h"

namespace Trekmont {

void GameDataGeneral::AddPlayTime(double seconds) {
    gameplayTimer += seconds;
    constexpr double Hour = 3600;
    struct Milestone {
        bool GameDataGeneral::*played;
        double after;
    };
    using General = GameDataGeneral;
    // In rising order, because the loop below takes the first one that is due.
    static constexpr Milestone Milestones[] = {
        {&General::thirtyMinutesPlayed, Hour / 2}, {&General::oneHourPlayed, Hour},
        {&General::twoHourPlayed, 2 * Hour},       {&General::threeHourPlayed, 3 * Hour},
        {&General::fourHourPlayed, 4 * Hour},      {&General::sixHourPlayed, 6 * Hour},
        {&General::tenHourPlayed, 10 * Hour},      {&General::twentyHourPlayed, 20 * Hour}};
    for (const auto& [played, after] : Milestones) {
        if (this->*played || gameplayTimer < after) continue;
        this->*played = true;
        // One mark per call. With 3700 seconds on the timer and no marks, the first call sets the
        // half hour (1800), the second the hour (3600), and a third finds two hours (7200) not yet
        // reached.
        return;
    }
}

void GameDataGeneral::Visit(Engine::Fields& fields) {
    float seconds = GameplayTimer();
    fields("m_DateTime", m_DateTime)("thirtyMinutesPlayed", thirtyMinutesPlayed)("oneHourPlayed", oneHourPlayed);
    fields("twoHourPlayed", twoHourPlayed)("threeHourPlayed", threeHourPlayed)("fourHourPlayed", fourHourPlayed);
    fields("sixHourPlayed", sixHourPlayed)("tenHourPlayed", tenHourPlayed)("twentyHourPlayed", twentyHourPlayed);
    fields("resetTargetFrame_OneTime", resetTargetFrame_OneTime)("lastSaveId", lastSaveId)("gameplayTimer", seconds);
    // Visit may have filled `seconds` from a file, so it goes back into the member.
    gameplayTimer = seconds;
}

}  // namespace Trekmont
