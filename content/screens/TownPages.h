#pragma once

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "legacy/Game/UI/TownPage.h"

namespace Velmora {

/// Light pages that fill the view in the town, each with a way back and the money that there is to spend.
class TownPages {
public:
    static constexpr float HeaderHeight = 68, TabsHeight = 64;

    template <class Page>
    struct Made {
        Page& page;
        Engine::SceneObject& content;  // all below the head
    };
    template <class Page>
    static Made<Page> Add(Engine::SceneObject& screen, const char* name, const Engine::Wording& title) {
        auto& page = ScreenParts::AddCanvas(screen, name, 19).Add<Page>();
        return {page, Build(page, title)};
    }
    /// One that dims the view behind it; its content is the whole screen.
    template <class Page>
    static Made<Page> AddOver(Engine::SceneObject& screen, const char* name, int order = 19) {
        auto& page = ScreenParts::AddCanvas(screen, name, order).Add<Page>();
        return {page, Dim(page)};
    }
    /// A dark strip that goes on from the head, for buttons of the kind Tab.
    static Engine::SceneObject& AddStrip(Engine::SceneObject& content);

private:
    static Engine::SceneObject& Dim(Hollwick::TownPage& page);
    static Engine::SceneObject& Build(Hollwick::TownPage& page, const Engine::Wording& title);
};

}  // namespace Velmora
