#pragma once

#include "legacy/Game/Devices/Device.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// Today's paper, for who has learned to care about it.
class NewsPaper : public Device {
public:
    Engine::Ref<Engine::Image> newPaperImage;
    Engine::Ref<Engine::Label> dayNameText, sozText;  // the weekday, and somebody's wisdom

    void OnInteract(Trekmont::ICharacter& character) override;

protected:
    void OnOpened() override;
};

}  // namespace Hollwick
