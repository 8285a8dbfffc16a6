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
    /// As each language is used to it: "09:05 pm", or "21:05".
    static Engine::Wording TimeOfDay(int hour, int minute);
    /// "Stock: 20", and a warning colour when there is none. It says how many of them are still on the truck.
    static void ShowStock(Engine::Label& label, int stock, int coming = 0);
};

}  // namespace Velmora::UI
