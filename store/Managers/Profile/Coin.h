#pragma once

#include "engine/storage/Record.h"

namespace Velmora::Game {

/// One of the town's coins: how many the player holds, and its recent prices.
class Coin : public Engine::Record {
public:
    std::string coinName;
    int walletCount = 0;
    float nowValue = 0;
    std::vector<float> coinDayDatas;
    float targetValue = 0;
    float beforeThereDayValue = 0, beforeTwoDayValue = 0, beforeOneDayValue = 0, todayValue = 0;

    void Visit(Engine::Fields& fields) override {
        fields("coinName", coinName)("walletCount", walletCount)("nowValue", nowValue)("coinDayDatas", coinDayDatas);
        fields("targetValue", targetValue)("beforeThereDayValue", beforeThereDayValue);
        fields("beforeTwoDayValue", beforeTwoDayValue)("beforeOneDayValue", beforeOneDayValue);
        fields("todayValue", todayValue);
    }
};

}  // namespace Velmora::Game
