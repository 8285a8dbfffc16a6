/*
 * Puts the partner's picture into the frame, or hides the frame when Wife() finds nobody.
 */
#include "legacy/Game/Player/ShowerWife.h"

#include "engine/render/MeshRenderer.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/Game/Player/WifeUI.h"

namespace Hollwick {

void ShowerWife::OnEnable() {
    // A game may be loaded while the frame is already showing, and can bring another partner.
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &ShowerWife::SelectedWifeHead);
    SelectedWifeHead();
}

void ShowerWife::SelectedWifeHead() {
    const auto* wife = PlayerCharacter::Instance->Wife();
    me_Renderers->SetEnabled(wife != nullptr);
    if (wife) me_Renderers->OwnMaterial().texture = wife->Sprite.texture;
}

}  // namespace Hollwick
