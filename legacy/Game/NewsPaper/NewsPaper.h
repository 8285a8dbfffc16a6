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

/// Today's newspaper, for players with the skill to read it. It lies on its stand until it is picked up.
class NewsPaper : public Device {
public:
    Engine::Ref<Engine::Canvas> paper;
    Engine::Ref<NewsPaperUIManager> newsPaperUIManager;
    Engine::Ref<Engine::Label> dayNameText, headerText, haberText;  // the weekday, and the article
    Engine::Ref<Engine::Label> sozText;                             // a quotation
    Engine::Ref<Engine::Image> newPaperImage;
    std::shared_ptr<const Engine::Texture> newsPaperStorageWarSprite;

    void OnStart() override;
    void OnInteract(Trekmont::ICharacter& reader) override;
    void OnFrame() override;

protected:
    void OnOpened() override;
    void OnClosed() override;

private:
    void UpdateNewPaperStorageTexts();
    Engine::Vec3 ReadingPlace() const;

    Engine::Ref<Trekmont::ICharacter> character;
    Engine::Vec3 localPos{0}, localAngel{0};  // on its stand
    bool isLifted = false;
};

}  // namespace Hollwick
