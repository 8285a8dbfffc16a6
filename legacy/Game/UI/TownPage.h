#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// A screen of the town that fills the view. Meanwhile the player stands still, and nothing else lies over it. Each is
/// on an object that stays active; only `page` comes and goes.
class TownPage : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> page;
    Engine::Event<> OnClosed;

    bool IsOpen() const;
    void Open();
    void Close();
    /// The button in the corner, or Escape.
    virtual void GoBack() { Close(); }

    void OnFrame() override;
    void OnDisable() override { Close(); }

protected:
    virtual void OnOpened() {}
    /// Nothing else fills the view, and the player has empty hands.
    static bool IsViewFree();

private:
    static void Hold(bool value);
};

}  // namespace Hollwick
