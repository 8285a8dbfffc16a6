#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Velmora::Game {

/// Something that can be open or closed.
class Openable : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    Trekmont::SoundPlayer openSound;
    Trekmont::SoundPlayer closeSound;
    /// On a furniture box: the contents, by catalogue id.
    std::string furnitureSpecialId;
    /// On furniture and on its box: the decoration on it, by template name.
    std::string dressing;
    /// On the box of something paintable: its paint.
    std::string paint;

    Engine::Event<> OnOpen;
    Engine::Event<> OnClose;

    bool IsOpened() const { return isOpened; }
    /// Without sound or event.
    void SetIsOpened(bool value) { isOpened = value; }

    virtual void Open();
    virtual void Close();
    void OpenClose() { isOpened ? Close() : Open(); }
    virtual void ResetOpenable() { isOpened = false; }
    virtual void OnGameLoad() {}

    Engine::ValueList SaveMembers() override { return {isOpened, furnitureSpecialId, dressing, paint}; }
    void LoadMembers(const Engine::ValueList& members) override;

private:
    bool isOpened = false;
};

}  // namespace Velmora::Game
