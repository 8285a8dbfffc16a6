/*
 * Makes raised lettering for signs, plates and walls. AddSolidNumber() is the base of it all: it
 * adds a point with a material and an empty text. The others build on it, adding a word, a limit
 * to the width or a second side, and AddPricePlate() puts such a pair on a plate of its own.
 */
#include "content/town/SolidNumber.h"

#include <utility>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"

namespace Velmora {

Engine::SolidText& AddSolidNumber(Engine::SceneObject& parent, Engine::Vec3 place, float size,
                                  std::string_view colour) {
    auto& object = AddPoint(parent, "number", place);
    object.Add<Engine::MeshRenderer>().SetSharedMaterial(Cloth(colour, colour));
    auto& number = object.Add<Engine::SolidText>();
    number.SetFontSize(size);
    return number;
}

Engine::SolidText& AddSolidWord(Engine::SceneObject& parent, Engine::Wording word, Engine::Vec3 place, float size,
                                std::string_view colour, float widest) {
    auto& letters = AddSolidNumber(parent, place, size, colour);
    letters.SetWidest(widest);
    letters.SetText(std::move(word));
    return letters;
}

std::vector<Engine::Ref<Engine::SolidText>> AddSolidTexts(Engine::SceneObject& board, Engine::Vec3 place, float size,
                                                          std::string_view colour, float widest) {
    constexpr float Flat = 0.15f;  // nearly painted: seen from the side, thicker letters run together
    std::vector<Engine::Ref<Engine::SolidText>> sides;
    // The front comes first in the result, the back second. For a z of 0.0225 they stand at 0.0225
    // and -0.0225, with the same x and y. The back is turned by half a circle, so that it reads
    // the right way round from behind.
    for (const float side : {1.0f, -1.0f}) {
        auto& words = AddSolidNumber(board, {place.x, place.y, side * place.z}, size, colour);
        words.Owner().SetLocalEuler({0, side > 0 ? 0.0f : 180.0f, 0});
        words.Owner().SetLocalScale({1, 1, Flat});
        words.SetWidest(widest);
        sides.emplace_back(words);
    }
    return sides;
}

// The place of the texts is measured from the plate, not from the sign, because they are children
// of the plate.
std::vector<Engine::Ref<Engine::SolidText>> AddPricePlate(Engine::SceneObject& saleSign) {
    return AddSolidTexts(AddModel(saleSign, "sale/price"), {-0.12f, 0.6f, 0.014f}, 0.15f, "#3A2E39", 0.58f);
}

}  // namespace Velmora
