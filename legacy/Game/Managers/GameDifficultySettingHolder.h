#pragma once

namespace Hollwick {

struct GameDifficultySettings {
    float rentHousePofitValue = 1;
    float sellHousePofitValue = 1;
};

/// How hard the casino's games are at each difficulty.
struct GameDifficultyCasinoSettings {
    int easyOrder = 0, mediumOrder = 0, hardOrder = 0;
};

/// How much the player's houses earn, as a multiple of their value. The town is equally hard for everybody.
struct GameDifficultySettingHolder {
    int dayAndNightMinutesType1 = 0, dayAndNightMinutesType2 = 0, dayAndNightMinutesType3 = 0;  // short, usual, long
    GameDifficultySettings easyDifficultySettings, mediumDifficultySettings, hardDifficultySettings;
    GameDifficultyCasinoSettings casinoDifficultySettings;

    float GetSellProfitValue() const { return mediumDifficultySettings.sellHousePofitValue; }
    float GetRentProfitValue() const { return mediumDifficultySettings.rentHousePofitValue; }
    int GetCasinoOrderValue() const { return casinoDifficultySettings.mediumOrder; }
};

}  // namespace Hollwick
