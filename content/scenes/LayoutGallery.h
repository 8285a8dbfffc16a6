#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// The layouts of the computer's windows, with a thousand made-up products in them.
class LayoutGallery : public Engine::Component {
public:
    static constexpr int Count = 6;
    void Build(Engine::SceneObject& window, int layout);

private:
    void AddProducts(Engine::SceneObject& window);
    void AddDesigns(Engine::SceneObject& window);
    void AddBills(Engine::SceneObject& window);
    void AddPictures(Engine::SceneObject& window);
    void AddMusic(Engine::SceneObject& window);
    void AddMenus(Engine::SceneObject& window);

    int chosen = 0;
};

}  // namespace Velmora
