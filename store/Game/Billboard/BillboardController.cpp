/*
 * Rents out an advertising board for a number of days and shows the shop's name on it meanwhile.
 * OnInteract takes the money and fixes the end day, and EndWhenOver compares that with the
 * calendar whenever a new day starts. Renting, expiry and loading all go through SetRented, which
 * keeps the texts, the picture, the interaction and the shop's AdsCount in step with hasAds.
 */
#include "store/Game/Billboard/BillboardController.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/OfficeSignLoader.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Billboard/BillboardScriptableObject.h"

namespace Velmora::Game {

using Engine::Wording;
using Trekmont::WorldManagement::WorldManager;

void BillboardController::OnWake() {
    const auto* terms = Owner().Get<BillboardScriptableObject>();
    // Without terms on the object, the price and duration keep the values they have.
    if (!terms) return;
    adPrice = terms->adsPrice;
    adsTime_Day = terms->adsTime_Day;
}

void BillboardController::OnEnable() {
    WhileEnabled(OfficeSignLoader::LoadOfficeSignSettingsEvent,
                 [this](const std::string& name, float, float, const auto&, const auto&) { ShowName(name); });
    WhileEnabled(WorldManager::OnNextDayStarted, this, &BillboardController::EndWhenOver);
}

void BillboardController::OnStart() {
    Interactable::OnStart();
    WriteOffer();
    ShowName(VelmoraController::Instance->officeSignCustomizeController->TabelaName);
}

void BillboardController::WriteOffer() {
    const auto offer = Wording("General2", "ADS") + ": " + Engine::FormatDollars(adPrice);
    SetInteractionText(offer);
    SetDescriptionText({"General2", "Ad brings"});
    billboardAdsText->SetText(offer);
    const Wording duration("General2", "Duration", {std::to_string(adsTime_Day)});
    // The duration goes to the first child of the offer's object, so that child has to stay first.
    billboardAdsText->Owner().Child(0).Get<Engine::SolidText>()->SetText(duration);
}

void BillboardController::ShowName(const std::string& name) { storeNameText->SetText(name); }

void BillboardController::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    // These checks come before TryBuy, so a board that is rented or still locked by level costs
    // nothing.
    if (hasAds || (needLevelForInteract && !IsLevelRequired())) return;
    if (!PlayerDatabase::Instance()->TryBuy(adPrice, true)) return;
    // Rented on day 12 for 3 days, the board ends on day 15: EndWhenOver goes on as soon as
    // TotalDays() is no longer below 15.
    adsEndDay = WorldManager::Instance->TotalDays() + adsTime_Day;
    SetRented(true);
}

void BillboardController::EndWhenOver() {
    if (!hasAds || WorldManager::Instance->TotalDays() < adsEndDay) return;
    adsEndDay = 0;
    SetRented(false);
}

void BillboardController::SetRented(bool value) {
    // Without this check a repeated call with the same value would change AdsCount twice for one
    // board.
    if (hasAds == value) return;
    hasAds = value;
    SetInteractionEnabled(!value);
    VelmoraController::Instance->customerShopSpawner->AdsCount += value ? 1 : -1;
    billboardAdsText->Owner().SetActive(!value);
    storeNameText->Owner().SetActive(value);
    SlideTo(value ? 0.499f : 0);
}

void BillboardController::SlideTo(float picture) {
    // The lambdas capture the material's own value through this reference, not a local copy, so
    // they work after the method returns, for as long as the material exists. BackOut runs
    // slightly past the target before settling.
    auto& offset = billboardModelMeshRenderer->OwnMaterial(1).textureOffset.y;
    Engine::Tween::Value(
        *this, [&offset] { return offset; }, [&offset](float value) { offset = value; }, picture, 1)
        .SetEase(Engine::Ease::BackOut);
}

void BillboardController::LoadMembers(const Engine::ValueList& members) {
    // Member 0 is the rented state, member 1 the end day. Going through SetRented also restores
    // the count and the look, without paying again.
    adsEndDay = members.at(1).As<int>();
    SetRented(members.at(0).As<bool>());
}

}  // namespace Velmora::Game
