#pragma once

#include "engine/text/Wording.h"

namespace Engine {
class Label;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::UI {

/// Texts that many of the shop's screens share.
class Caption {
public:
    /// "Level 5".
    static Engine::Wording Level(int level);
    /// In the usual form of each language: "09:05 pm", or "21:05".
    static Engine::Wording TimeOfDay(int hour, int minute);
    /// "In stock: 20 (+10 coming)", including those on the truck, with a warning colour if there are none.
    static void ShowStock(Engine::Label& label, const Data::Products::ProductData& product);
};

}  // namespace Velmora::UI
