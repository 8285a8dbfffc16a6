/*
 * Fills one slot with the details of a save, or switches it to its empty look. Both ways end in
 * Show, which turns the two looks on and off against each other.
 */
#include "framework/UISystem/SaveSlotUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void SaveSlotUI::ShowSave(std::shared_ptr<const Engine::Texture> screenshot, const std::string& saveName,
                          const std::string& saveTime, const std::string& mapName) {
    m_Screenshot->texture = std::move(screenshot);
    m_SaveName->SetText(saveName);
    m_SaveTime->SetText(saveTime);
    m_MapName->SetText(mapName);
    Show(true);
}

void SaveSlotUI::Show(bool hasSave) {
    for (const Engine::Component* part : std::initializer_list<const Engine::Component*>{
             m_Screenshot.Get(), m_SaveName.Get(), m_SaveTime.Get(), m_MapName.Get(), clearButton.Get()}) {
        // A slot may lack parts, such as the clear button, but ShowSave needs the picture and all
        // three labels.
        if (part) part->Owner().SetActive(hasSave);
    }
    m_NoSaveObject->SetActive(!hasSave);
}

}  // namespace Trekmont::UISystem
