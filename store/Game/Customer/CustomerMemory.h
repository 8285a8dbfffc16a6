#pragma once

#include <string>
#include <vector>

#include "engine/storage/Record.h"

namespace Velmora::Game {

/// What a saved game stores about a customer, apart from his products. He decides everything else anew.
class CustomerMemory : public Engine::Record {
public:
    int exit = 0;                     // index of the exit, among the places where customers appear
    std::vector<std::string> wishes;  // one for each item
    bool isLeaving = false;
    bool velmoraGoCompleted = false;
    bool goFittingRoom = false;
    bool goMannequin = false;
    bool throwRandomProduct = false;
    // His place in a queue, if any:
    int cashierID = -1;
    int place = 0;

    void Visit(Engine::Fields& fields) override {
        fields("exit", exit)("wishes", wishes)("isLeaving", isLeaving)("velmoraGoCompleted", velmoraGoCompleted);
        fields("goFittingRoom", goFittingRoom)("goMannequin", goMannequin)("throwRandomProduct", throwRandomProduct);
        fields("cashierID", cashierID)("place", place);
    }
};

}  // namespace Velmora::Game
