/*
 * Switches a card between hiring and dismissing, and fills its lines of facts.
 */
#include "legacy/Game/UI/FaceCard.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"

namespace Hollwick {

void FaceCard::ShowHired(bool isHired) {
    button->SetText({"Office", isHired ? "Is hired" : "Hire"});
    button->SetInteractable(!isHired);
    dismissButton->Owner().SetActive(isHired);
}

void FaceCard::ShowFacts(const std::vector<Engine::Wording>& words) {
    // Lines without words get an empty Wording, so no earlier text remains; surplus words are
    // dropped.
    for (std::size_t i = 0; i < facts.size(); ++i) facts[i]->SetText(i < words.size() ? words[i] : Engine::Wording());
}

}  // namespace Hollwick
