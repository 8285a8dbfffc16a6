#pragma once

#include <string>

#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class MeshRenderer;
class SolidText;
}  // namespace Engine

namespace Velmora::Game {

/// A billboard on the street for rent. For some days it shows the shop's name and brings customers faster.
class BillboardController : public Trekmont::Interactable, public Trekmont::ISaveableComponent {
public:
    Engine::Ref<Engine::SolidText> billboardAdsText;  // the price; its first child has the number of days
    Engine::Ref<Engine::SolidText> storeNameText;
    Engine::Ref<Engine::MeshRenderer> billboardModelMeshRenderer;  // its second material shows the offer, or the advert
    int adPrice = 0;  // as the BillboardScriptableObject beside it says, if there is one
    int adsTime_Day = 0;

    bool HasAds() const { return hasAds; }

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    Engine::ValueList SaveMembers() override { return {hasAds, adsEndDay}; }
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void WriteOffer();
    void ShowName(const std::string& name);
    void EndWhenOver();
    void SetRented(bool value);
    void SlideTo(float picture);

    bool hasAds = false;
    int adsEndDay = 0;  // the advert ends when that day begins
};

}  // namespace Velmora::Game
