/*
 * Turns the slots of a furniture's Display into models, all put under one child object. Nothing is
 * random: kind, colour, pile height and crookedness come by remainders from the seed, the slot's
 * row and its place in that row. Slots of equal height must follow one another in the list,
 * because a change of height is what begins a new row.
 */
#include "content/Goods.h"

#include <array>
#include <string>

#include "content/Display.h"
#include "content/Palette.h"
#include "content/Props.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {
namespace {

using Engine::Vec3;
using Holds = Display::Holds;

/// Warm and cool in turn, so that neighbours always differ.
constexpr std::array<std::string_view, 11> Colours = {"coral", "sky",  "mustard", "teal",  "white", "navy",
                                                      "rose",  "sage", "brick",   "lilac", "sand"};
constexpr std::array Folded = {"tshirt", "sweater", "shirt", "pants", "sweatshirt"};
constexpr std::array Hung = {"dress", "shirt", "coat", "sweater", "tshirt", "skirt"};
constexpr std::array Shoes = {"sneakers", "babet", "convers", "heeled_shoes"};
constexpr std::array Hats = {"hat_brim", "hat_bucket", "hat_cap", "hat_beanie"};

template <class List>
auto Pick(const List& list, int index) {
    // The remainder keeps the index inside the list: 19 among the 11 colours gives number 8,
    // brick.
    return list[static_cast<std::size_t>(index) % list.size()];
}

void Put(Engine::SceneObject& parent, const std::string& kind, const char* form, Vec3 place, float yaw,
         std::string_view colour) {
    // The second colour always differs from the first: white goods get sand, all others white.
    AddModel(parent, "goods_" + kind + "/" + form, place, yaw, Cloth(colour, colour == "white" ? "sand" : "white"));
}

/// A little crooked, as people leave things.
float Crooked(int number) {
    // Numbers 0 to 4 give -2, 1, -1, 2 and 0, then it starts over.
    return static_cast<float>(number * 53 % 5 - 2);
}

}  // namespace

void PutGoods(Engine::SceneObject& furniture, int seed) {
    const auto* display = furniture.Get<Display>();
    if (!display) return;
    auto& goods = furniture.AddChild("goods");
    int row = 0, inRow = 0;
    float height = -1;
    for (const auto& slot : display->slots) {
        inRow = slot.place.y == height ? inRow + 1 : 0;
        if (inRow == 0) ++row;
        height = slot.place.y;
        // Seed 2, first slot: 14 + 5 + 0 = 19, so brick and a pile of 3 + 3 = 6. The next slot in
        // the row has 22 and gets coral.
        const int number = seed * 7 + row * 5 + inRow * 3;
        const auto colour = Pick(Colours, number);
        switch (slot.holds) {
            case Holds::Pile: {
                constexpr float Thickness = 0.0355f;
                const int count = 3 + number % 4;
                for (int i = 0; i < count; ++i) {
                    const Vec3 place = slot.place + Vec3(0, Thickness * static_cast<float>(i), 0);
                    Put(goods, Pick(Folded, seed + row), "folded", place, Crooked(i) * 0.8f, colour);
                }
                break;
            }
            case Holds::Shoes:
                Put(goods, Pick(Shoes, seed + row), "pair", slot.place, 0, colour);
                break;
            case Holds::ShoeBoxes:
                Put(goods, "shoe_box", "single", slot.place, 0, colour);
                Put(goods, "shoe_box", "single", slot.place + Vec3(0, 0.124f, 0), Crooked(number),
                    Pick(Colours, number + 4));
                break;
            case Holds::Hat:
                Put(goods, Pick(Hats, row + inRow), "single", slot.place, 0, colour);
                break;
            case Holds::Bag:
                Put(goods, "handbag", "single", slot.place, 0, colour);
                break;
            case Holds::Hanger:
                // Four neighbours share a kind, while their colours still change from one to the
                // next.
                Put(goods, Pick(Hung, seed + inRow / 4), "hung", slot.place, Crooked(inRow) * 1.6f, colour);
                break;
        }
    }
}

}  // namespace Velmora
