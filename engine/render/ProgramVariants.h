#pragma once

#include <map>
#include <string>

#include "engine/render/Program.h"

namespace Engine {

/// What only some pixels need. The shaders know these by name.
enum Trait : unsigned {
    Skinned = 1,
    Pictured = 2,
    Glowing = 4,
    Haloed = 8,
    HardShadows = 16,
    SoftShadows = 32,
    Contacts = 64,
    Shaded = 128,  // by what ScreenSpaceShadows found
    Unlit = 256,
    Darkening = 512,
    Shiny = 1024,
    HandsApart = 2048,
    Printed = 4096,
};

/// One program, compiled separately for each combination of traits that comes up: many chips pay for both sides of a
/// branch, even if all pixels take the same one.
class ProgramVariants {
public:
    /// Other traits than the `known` ones make no difference to it.
    ProgramVariants(const char* name, const std::string& vertex, const std::string& fragment, unsigned known);
    const Program& With(unsigned traits);

private:
    const char* name;
    const std::string& vertex;
    const std::string& fragment;
    unsigned known;
    std::map<unsigned, Program> made;
};

}  // namespace Engine
