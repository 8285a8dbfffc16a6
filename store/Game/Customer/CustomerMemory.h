#pragma once

#include <string>
#include <vector>

#include "engine/storage/Record.h"

namespace Velmora::Game {

/// What a saved game knows of a customer, apart from his goods. All else he decides anew.
class CustomerMemory : public Engine::Record {
public:
    int exit = 0;                     // its number among the places where customers appear
    std::vector<std::string> wishes;  // one for each piece
    bool isLeaving = false;
    bool velmoraGoCompleted = false;
    bool goFittingRoom = false;
    bool goMannequin = false;
    bool throwRandomProduct = false;
    // Where he queues, if he does:
    int cashierID = -1;
    int place = 0;

    void Visit(Engine::Fields& fields) override {
        fields("exit", exit)("wishes", wishes)("isLeaving", isLeaving)("velmoraGoCompleted", velmoraGoCompleted);
        fields("goFittingRoom", goFittingRoom)("goMannequin", goMannequin)("throwRandomProduct", throwRandomProduct);
        fields("cashierID", cashierID)("place", place);
    }
};

}  // namespace Velmora::Game
