/*
 * Paints a board either with its printed material or with a blank one and written words. Show and
 * Write change the state, then Paint derives the whole look from it.
 */
#include "legacy/Game/House/SaleSign.h"

#include <utility>

#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"

namespace Hollwick {

void SaleSign::OnEnable() {
    // Repaints on a change of language while enabled; the call below catches up with changes made
    // while it was off.
    WhileEnabled(Engine::Localisation::OnSelected, [this](const Engine::Locale&) { Paint(); });
    Paint();
}

void SaleSign::Show(Board board) {
    shown = board;
    Paint();
    Owner().SetActive(true);
}

void SaleSign::Hide() { Owner().SetActive(false); }

void SaleSign::Write(Engine::Wording words) {
    auto& board = boards.at(static_cast<std::size_t>(shown));
    // With a printed material left in place, English players would see that instead of the new
    // words.
    board.printed = nullptr;
    board.words = std::move(words);
    Paint();
}

void SaleSign::Paint() const {
    const auto& board = boards.at(static_cast<std::size_t>(shown));
    const bool isPrinted = board.printed && Engine::Localisation::Selected().code == "en";
    Owner().Get<Engine::MeshRenderer>()->SetSharedMaterial(isPrinted ? board.printed : board.blank);
    for (const auto& side : sides) {
        side->Owner().SetActive(!isPrinted);
        side->SetText(board.words);
    }
}

}  // namespace Hollwick
