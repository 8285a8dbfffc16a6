/*
 * Puts up sale boards and gives them a SaleSign with one printed look, one blank look and one
 * wording for each print. AddSaleBoard() makes the model and its solid texts, then leaves the rest
 * to WriteByLanguage(), which also takes boards and texts made elsewhere.
 */
#include "content/town/SaleBoards.h"

#include <map>
#include <string>
#include <utility>

#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/town/Prints.h"
#include "content/town/SolidNumber.h"
#include "engine/render/Material.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/House/SaleSign.h"

namespace Velmora {
namespace {

constexpr Engine::Vec3 Middle{-0.12f, 1.05f, 0.0225f};  // of its words, on the front

/// The same print without its words is the paint of its paper.
Hollwick::SaleSign::Look Board(const std::string& print, std::string_view main, std::string_view second) {
    const auto printed = Print(print, main, second);
    // Kept between calls, so boards with the same printed material share one blank copy.
    static std::map<const Engine::Material*, std::shared_ptr<Engine::Material>> blanks;
    auto& blank = blanks[printed.get()];
    if (!blank) {
        blank = printed->Copy();
        // Shrinks the view to a tiny patch of the paper. With offset 0 and scale 1 it shows 0.1 to
        // 0.12 of the texture. The offset comes first because it needs the scale before it
        // shrinks.
        blank->textureOffset += blank->textureScale * 0.1f;
        blank->textureScale *= 0.02f;
    }
    return {printed, blank, {"Houses", "Board " + print}};
}

}  // namespace

Engine::SceneObject& AddSaleBoard(Engine::SceneObject& parent, Engine::Vec3 place, float yaw,
                                  std::initializer_list<const char*> prints) {
    auto& board = AddModel(parent, "sale/sale_sign", place, yaw);
    MakeSolidAsSeen(board, false);
    WriteByLanguage(board, {prints.begin(), prints.end()}, AddSolidTexts(board, Middle, 0.17f, "cream", 0.66f));
    return board;
}

void WriteByLanguage(Engine::SceneObject& board, const std::vector<std::string>& prints,
                     std::vector<Engine::Ref<Engine::SolidText>> sides, std::string_view main,
                     std::string_view second) {
    board.SetActive(false);  // nothing is painted before its words are there
    auto& sign = board.Add<Hollwick::SaleSign>();
    for (const auto& print : prints) sign.boards.push_back(Board(print, main, second));
    sign.sides = std::move(sides);
    // The looks and the sides must be filled in by now.
    board.SetActive(true);
}

}  // namespace Velmora
