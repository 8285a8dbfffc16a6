/*
 * Copies the purchased shop name onto another sign, either when the design event is raised or when
 * the sign is switched on. Both ways end in UpdateTabelaSettings, which sets the text first and
 * then, unless only the name is wanted, the spacing, size, colours and height.
 */
#include "store/Game/Office/OfficeSignLoader.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/VelmoraController.h"

namespace Velmora::Game {

using Engine::Material;

void OfficeSignLoader::OnWake() { dynamicTextElement = Owner().Get<Engine::SolidText>(); }

/// The design may have been changed while this was switched off.
void OfficeSignLoader::OnEnable() {
    WhileEnabled(LoadOfficeSignSettingsEvent, this, &OfficeSignLoader::UpdateTabelaSettings);
    const auto* shop = VelmoraController::Instance.Get();
    // Without a shop or an editor there is no design to fetch, and the sign keeps its present look
    // until the event comes.
    if (!shop || !shop->officeSignCustomizeController) return;
    const auto& sign = *shop->officeSignCustomizeController;
    UpdateTabelaSettings(sign.TabelaName, sign.SpaceValue, sign.FontSizeValue, sign.TabelaTextColorFace,
                         sign.TabelaTextColorSide);
}

void OfficeSignLoader::UpdateTabelaSettings(const std::string& text, float spaceValue, float fontSizeValue,
                                            const Engine::Colour& faceColor, const Engine::Colour& sideColor) {
    dynamicTextElement->SetText(text);
    if (onlyName) return;
    dynamicTextElement->SetSpacing(spaceValue);
    dynamicTextElement->SetFontSize(fontSizeValue);
    auto& material = Owner().Get<Engine::MeshRenderer>()->OwnMaterial();
    material.slots[Material::Main] = faceColor;
    material.slots[Material::Second] = sideColor;
    const auto& editor = VelmoraController::Instance->officeSignCustomizeController;
    auto place = Owner().Position();
    // Larger letters hang lower on the edited sign, so its world height is taken over; x and z
    // stay this sign's own.
    place.y = editor->SignText().Owner().Position().y;
    Owner().SetPosition(place);
}

}  // namespace Velmora::Game
