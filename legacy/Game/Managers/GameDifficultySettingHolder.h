#pragma once

namespace Hollwick {

struct GameDifficultySettings {
    float rentHousePofitValue = 1;
    float sellHousePofitValue = 1;
};

/// What the player's houses bring him, as a multiple of what they are worth. The town is as hard for everybody.
struct GameDifficultySettingHolder {
    GameDifficultySettings mediumDifficultySettings;

    float GetSellProfitValue() const { return mediumDifficultySettings.sellHousePofitValue; }
    float GetRentProfitValue() const { return mediumDifficultySettings.rentHousePofitValue; }
};

}  // namespace Hollwick
