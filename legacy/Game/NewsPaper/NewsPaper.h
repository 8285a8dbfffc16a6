#pragma once

#include "legacy/Game/Devices/Device.h"

namespace Engine {
class Canvas;
class Label;
}  // namespace Engine

namespace Hollwick {

class NewsPaperUIManager;

/// Today's paper, for who has learned to care about it. It lies on its stand until somebody holds it up to read.
class NewsPaper : public Device {
public:
    Engine::Ref<Engine::Canvas> paper;
    Engine::Ref<NewsPaperUIManager> newsPaperUIManager;
    Engine::Ref<Engine::Label> dayNameText, sozText;  // the weekday, and somebody's wisdom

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
