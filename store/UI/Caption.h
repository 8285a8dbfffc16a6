#pragma once

#include "engine/text/Wording.h"

namespace Engine {
class Label;
}

namespace Velmora::UI {

/// Words that many of the shop's screens share.
class Caption {
public:
    /// "Level 5".
    static Engine::Wording Level(int level);
    /// "Stock: 20", and a warning colour when there is none.
    static void ShowStock(Engine::Label& label, int stock);
};

}  // namespace Velmora::UI
