/*
 * Finds the store's managers below this object on demand, caches the language and the outline
 * setting, and lets a key switch the cursor. UpdateSettings refreshes both cached values; it runs
 * once at the start, then whenever settings are applied or a language is selected. IsArabicLetter
 * and the outline getter answer from that cache.
 */
#include "store/Managers/GameManager.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Preferences.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Widgets.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Input/Focus.h"
#include "framework/_Core/Player.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "settings/IAppliedSettings.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/PlaceableController/ProductsInHandEvents.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/Utility/ZumoCursorControl.h"

namespace Velmora::Game {
namespace {

/// Searches only until it is found.
template <class T>
T* FindBelow(const Engine::Component& manager, Engine::Ref<T>& found) {
    // A failed search isn't remembered, so each later call searches the children again. Inactive
    // ones are found too.
    if (!found) found = manager.Owner().GetInChildren<T>(Engine::Inactive::Include);
    return found.Get();
}

}  // namespace

RentInvoices::RentInvoicesManager* GameManager::RentInvoicesManager() { return FindBelow(*this, rentInvoicesManager); }
Managers::WorkersManager* GameManager::WorkersManager() { return FindBelow(*this, workersManager); }

void GameManager::OnEnable() {
    WhileEnabled(Tunewell::IAppliedSettings::onApplySettings, this, &GameManager::UpdateSettings);
    WhileEnabled(Engine::Localisation::OnSelected, [this](const auto&) { UpdateSettings(); });
}

void GameManager::OnStart() { UpdateSettings(); }

void GameManager::UpdateSettings() {
    // Read before the early return below, so that a new language takes effect even when the
    // outline setting stays the same.
    locale = Engine::Preferences::GetString(ReverseHelperZumo::LocalePreference);
    const auto& settings = Tunewell::IAppliedSettings::Current;
    if (!settings || useProductFillOutlineHelper == settings->UseProductFillOutlineHelper()) return;
    // The two values differ here, so flipping this one is the same as copying the setting.
    useProductFillOutlineHelper = !useProductFillOutlineHelper;
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto* hands = player ? player->ProductsHandler() : nullptr;
    // Announces the product in hand again, although it is the same one, so that listeners can
    // respond to the new setting without waiting for the next product.
    if (hands) ProductsInHandEvents::lastCarryProductChanged(hands->CurrentProduct(), hands->CollectedProductsCount());
}

bool GameManager::IsArabicLetter() const { return ReverseHelperZumo::IsRightToLeft(locale); }

/// M frees the mouse for the buttons on the screen, and captures it again. At the register and the computer it is free
/// anyway.
void GameManager::OnFrame() {
    using Trekmont::Focus;
    if (!Engine::Input::WentDown(Engine::KeyCode::M) || Engine::InputField::IsTyping()) return;
    const auto* focus = Focus::Current.Get();
    if (focus && (focus->GamePaused() || focus->CurrentPlayerActionType() == Focus::Mode::ManageCashRegister)) return;
    // Inverts the cursor's actual state rather than a flag kept here, so the key still works after
    // other code has switched it.
    const bool cursorActive = !Utility::ZumoCursorControl::isCursorActive();
    Utility::ZumoCursorControl::SetCursorActiveNew(cursorActive);
}

}  // namespace Velmora::Game
