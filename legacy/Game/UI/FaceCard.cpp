#include "legacy/Game/UI/FaceCard.h"

#include "engine/ui/Label.h"

namespace Hollwick {

void FaceCard::ShowFacts(const std::vector<Engine::Wording>& words) {
    for (std::size_t i = 0; i < facts.size(); ++i) facts[i]->SetText(i < words.size() ? words[i] : Engine::Wording());
}

}  // namespace Hollwick
