#pragma once

#include "engine/text/Wording.h"

namespace Engine {
class Label;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::UI {

/// Words that many of the shop's screens share.
class Caption {
public:
    /// "Level 5".
    static Engine::Wording Level(int level);
    /// As each language is used to it: "09:05 pm", or "21:05".
    static Engine::Wording TimeOfDay(int hour, int minute);
    /// "In stock: 20 (+10 coming)", those on the truck, and a warning colour when there are none.
    static void ShowStock(Engine::Label& label, const Data::Products::ProductData& product);
};

}  // namespace Velmora::UI
