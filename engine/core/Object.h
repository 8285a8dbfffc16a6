#pragma once

#include <cstdint>
#include <string>

namespace Engine {

/// Anything a Ref can point at: scene objects, components, and shared assets that need an identity.
class Object {
public:
    Object();
    virtual ~Object();
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    /// Unique among all objects of this run, never reused. Its decimal text serves as a key.
    int InstanceId() const { return instanceId; }
    /// For the log: enough to find the object.
    virtual std::string Describe() const;

protected:
    /// From here on every Ref to this object reads as none. Called before destructors run, so that nobody meets a
    /// half-destroyed object.
    void Retire();

private:
    template <class T>
    friend class Ref;
    static bool IsAlive(std::uint32_t slot, int instanceId);

    std::uint32_t slot;
    int instanceId;
};

}  // namespace Engine
