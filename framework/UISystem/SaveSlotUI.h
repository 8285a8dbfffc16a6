#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
class Texture;
}  // namespace Engine

namespace Trekmont::UISystem {

/// One place for a saved game: its picture and what is known of it, or that it is free.
class SaveSlotUI : public Engine::Component {
public:
    Engine::Ref<Engine::Button> m_Button;
    Engine::Ref<Engine::Image> m_Screenshot;
    Engine::Ref<Engine::Label> m_SaveName, m_SaveTime, m_MapName;
    Engine::Ref<Engine::SceneObject> m_NoSaveObject;
    Engine::Ref<Engine::Button> clearButton;

    void ShowSave(std::shared_ptr<const Engine::Texture> screenshot, const std::string& saveName,
                  const std::string& saveTime, const std::string& mapName);
    void ShowNoSave() { Show(false); }

private:
    void Show(bool hasSave);
};

}  // namespace Trekmont::UISystem
