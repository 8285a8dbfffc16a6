#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/Input/PlayerActionType.h"

namespace Trekmont {

/// What lies over the player's view.
struct ViewParts {
    bool hud = false, topBar = false, crosshair = false;
    static constexpr ViewParts All() { return {true, true, true}; }
};

/// What the player is busy with. Whatever keeps him busy takes the focus and holds it. The last hold counts; when it is
/// released, in whatever order, the one before it counts again:
///
///     void Open() { focus = Focus::Take(Focus::Mode::Pause, ViewParts::All(), [this] { Close(); }); }
///     void Close() { focus = {}; }
///
/// So a box in the hands is still there after a look at the map.
class Focus : public Engine::Component {
public:
    static constexpr int WakePriority = -10;  // before the player, who listens to it
    using Mode = Velmora::Inputs::PlayerActionType;
    using Escape = std::function<void()>;

    class Hold {
    public:
        Hold() = default;
        Hold(Hold&& other) noexcept;
        Hold& operator=(Hold&& other) noexcept;
        ~Hold();
        explicit operator bool() const { return id != 0; }

    private:
        friend class Focus;
        Hold(Focus& holder, int number) : focus(holder), id(number) {}
        Engine::Ref<Focus> focus;
        int id = 0;
    };

    /// None in scenes without controls; holds taken there do nothing.
    inline static Engine::Ref<Focus> Current;

    /// Escape goes to the last hold alone, and only if that wants it. Otherwise the buttons on the screen get it.
    [[nodiscard]] static Hold Take(Mode mode, ViewParts hides = {}, Escape onEscape = {});
    /// Stops whatever the player is doing, without changing his mode.
    [[nodiscard]] static Hold Pause(Escape onEscape = {});
    /// Only hides; the player stays as free as he was.
    [[nodiscard]] static Hold Hide(ViewParts parts);

    /// Every change of mode passes through Normal, so that the listeners of an older mode let go first.
    Engine::Event<Mode> OnPlayerInputBlockChanged;
    /// Raised with the parts that changed, and whether they are hidden now.
    Engine::Event<const ViewParts&, bool> OnViewChanged;

    Mode CurrentPlayerActionType() const;
    /// In mode Pause, and while something else stops him.
    bool GamePaused() const;
    /// Works in scenes without controls, too.
    static bool IsPaused() { return Current && Current->GamePaused(); }
    /// What he holds or does, whatever screen lies over it.
    Mode Occupation() const;
    /// He walks about with empty hands, and no screen is open.
    bool IsFree() const;
    const ViewParts& Hidden() const { return hidden; }

    void OnWake() override;
    void OnLateFrame() override;
    void OnDestroy() override;

private:
    struct Entry {
        int id = 0;
        std::optional<Mode> mode{};  // none: only hides
        bool keepsMode = false;      // the mode of the entry below it
        ViewParts hides{};
        Escape onEscape{};
    };
    static Hold Add(Entry entry);
    void Remove(int id);
    const Entry* Top() const;
    void Announce();
    void Tell(Mode mode);
    void UpdateView();

    std::vector<Entry> entries;  // the last one counts
    int newest = 0;
    int announcement = 0;
    ViewParts hidden;
};

}  // namespace Trekmont
