#pragma once

#include <vector>

namespace Engine {

class Drawable;
class Light;
class PostVolume;
class ReflectionProbe;
class RoomLight;
class Occluder;

/// All that is switched on and can be drawn, kept with or without a window.
class RenderWorld {
public:
    static RenderWorld& Get();
    void Add(Drawable& drawable);
    void Remove(Drawable& drawable);

    std::vector<Drawable*> drawables;
    std::vector<Light*> lights;
    std::vector<RoomLight*> rooms;
    std::vector<ReflectionProbe*> probes;
    std::vector<PostVolume*> postVolumes;
    std::vector<Occluder*> occluders;
};

}  // namespace Engine
