#include "legacy/Game/Dialogue/DialogueInputFieldMoneyLimiter.h"

#include <charconv>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

void DialogueInputFieldMoneyLimiter::OnWake() {
    if (!inputField) inputField = Owner().Get<Engine::InputField>();
    inputField->OnChanged.Add(this, &DialogueInputFieldMoneyLimiter::InputFieldEdited);
}

void DialogueInputFieldMoneyLimiter::OnEnable() {
    if (!cannotBeLessThanZero) inputField->SetText("0");
}

void DialogueInputFieldMoneyLimiter::InputFieldEdited(const std::string& newValue) {
    int sum = 0;
    const auto* end = newValue.data() + newValue.size();
    const auto [stop, error] = std::from_chars(newValue.data(), end, sum);
    if (error != std::errc() || stop != end) return;
    const double money = PlayerDatabase::Instance()->money;
    if (isHouseSeller && !cannotBeLessThanZero && money <= sum) sum = Engine::ToInt(money);
    const auto possible = std::to_string(std::max(sum, 0));
    if (possible != newValue) inputField->SetText(possible);
}

}  // namespace Hollwick
