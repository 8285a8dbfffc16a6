#pragma once

#include <optional>

#include "engine/scene/Standstill.h"
#include "framework/Input/Focus.h"

namespace Hollwick {

/// Fills the view while it is used, be it a page or a machine. Meanwhile the player stands still; what he held is still
/// in his hands afterwards.
class FullScreen {
public:
    virtual ~FullScreen() = default;

    Engine::Ref<Engine::SceneObject> page;  // may be none

    bool IsOpen() const { return isOpen; }
    void Open();
    /// Nothing happens when it isn't open.
    void Close();
    /// One step, for Escape and the button in the corner: what has several pages closes the open one first.
    virtual void GoBack() { Close(); }

protected:
    virtual void OnOpened() {}
    /// Also when it vanishes while it is used.
    virtual void OnClosed() {}
    virtual void SetShown(bool value);
    /// What can be looked up anywhere takes none of the day.
    virtual bool StopsTime() const { return false; }
    /// Nothing fills the view, and the player has empty hands.
    static bool IsViewFree();

private:
    Trekmont::Focus::Hold focus;
    std::optional<Engine::Standstill> standstill;
    bool isOpen = false;
};

}  // namespace Hollwick
