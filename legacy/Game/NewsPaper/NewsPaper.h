#pragma once

#include <memory>

#include "legacy/Game/Devices/Device.h"

namespace Engine {
class Canvas;
class Image;
class Label;
class Texture;
}  // namespace Engine

namespace Hollwick {

class NewsPaperUIManager;

/// Today's paper, for who has learned to care about it. It lies on its stand until somebody holds it up to read.
class NewsPaper : public Device {
public:
    Engine::Ref<Engine::Canvas> paper;
    Engine::Ref<NewsPaperUIManager> newsPaperUIManager;
    Engine::Ref<Engine::Label> dayNameText, headerText, haberText;  // the weekday, and the article
    Engine::Ref<Engine::Label> sozText;                             // somebody's wisdom
    Engine::Ref<Engine::Image> newPaperImage;
    std::shared_ptr<const Engine::Texture> newsPaperStorageWarSprite;

    void OnStart() override;
    void OnInteract(Trekmont::ICharacter& reader) override;

protected:
    void OnOpened() override;
    void OnClosed() override;

private:
    void UpdateNewPaperStorageTexts();

    Engine::Ref<Trekmont::ICharacter> character;
    Engine::Vec3 localPos{0}, localAngel{0};  // on its stand
};

}  // namespace Hollwick
