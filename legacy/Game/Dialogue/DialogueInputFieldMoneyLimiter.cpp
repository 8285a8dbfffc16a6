/*
 * Checks the field at every change of its text and writes back the nearest possible sum. The lower
 * limit is zero; the upper one is the player's money when he is the one to pay, unless
 * cannotBeLessThanZero is set.
 */
#include "legacy/Game/Dialogue/DialogueInputFieldMoneyLimiter.h"

#include <algorithm>
#include <charconv>
#include <limits>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

void DialogueInputFieldMoneyLimiter::OnWake() {
    if (!inputField) inputField = Owner().Get<Engine::InputField>();
    // Chosen once, on waking; isHouseSeller, however, is read at every change.
    inputField->OnChanged.Add(this, cannotBeLessThanZero ? &DialogueInputFieldMoneyLimiter::CannotBeLessThanZero
                                                         : &DialogueInputFieldMoneyLimiter::InputFieldEdited);
}

void DialogueInputFieldMoneyLimiter::OnEnable() {
    if (!cannotBeLessThanZero) inputField->SetText("0");
}

void DialogueInputFieldMoneyLimiter::InputFieldEdited(const std::string& newValue) {
    if (isHouseSeller) Correct(newValue, Engine::ToInt(PlayerDatabase::Instance()->money));
    else CannotBeLessThanZero(newValue);
}

void DialogueInputFieldMoneyLimiter::CannotBeLessThanZero(const std::string& newValue) {
    Correct(newValue, std::numeric_limits<int>::max());
}

void DialogueInputFieldMoneyLimiter::Correct(const std::string& newValue, int most) {
    int sum = 0;
    const auto* end = newValue.data() + newValue.size();
    const auto [stop, error] = std::from_chars(newValue.data(), end, sum);
    // An empty field or a lone minus is no number yet and stays as typed.
    if (error != std::errc() || stop != end) return;
    // With 500 as the most, 700 becomes 500 and -3 becomes 0.
    const auto possible = std::to_string(std::max(std::min(sum, most), 0));
    // The texts are compared, so 007 becomes 7. A corrected text passes unchanged, which ends the
    // round if SetText reports a change.
    if (possible != newValue) inputField->SetText(possible);
}

}  // namespace Hollwick
