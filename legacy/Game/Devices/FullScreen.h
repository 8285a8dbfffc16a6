#pragma once

#include <memory>
#include <optional>

#include "engine/scene/Standstill.h"
#include "framework/Input/Focus.h"

namespace Hollwick {

/// Fills the view while it is used, be it a page or a machine. Meanwhile the player stands still; whatever he was
/// holding stays in his hands.
class FullScreen {
public:
    virtual ~FullScreen() = default;

    Engine::Ref<Engine::SceneObject> page;  // may be none

    bool IsOpen() const { return isOpen; }
    void Open();
    /// Does nothing if it isn't open.
    void Close();
    /// Goes back one step, for Escape and the button in the corner: if there are several pages, the open one closes
    /// first.
    virtual void GoBack() { Close(); }

protected:
    virtual void OnOpened() {}
    /// Also called when it disappears while in use.
    virtual void OnClosed() {}
    virtual void SetShown(bool value);
    /// Pages that can be opened anywhere stop the clock, and so do lessons.
    virtual bool StopsTime() const { return false; }
    /// Nothing fills the view, and the player's hands are empty.
    static bool IsViewFree();

private:
    Trekmont::Focus::Hold focus;
    std::optional<Engine::Standstill> standstill;
    std::shared_ptr<const void> messages;  // held back while the clock is stopped
    bool isOpen = false;
};

}  // namespace Hollwick
