/*
 * Puts a #define for each wanted trait into the shader texts and keeps one compiled Program per
 * combination.
 */
#include "engine/render/ProgramVariants.h"

namespace Engine {
namespace {

// In the order of the bits in Trait: entry 11 belongs to 1 << 11, which is 2048, HandsApart.
constexpr const char* Names[] = {"SKINNED",      "PICTURED",    "GLOWING", "HALOED", "HARD_SHADOWS",
                                 "SOFT_SHADOWS", "CONTACTS",    "SHADED",  "UNLIT",  "DARKENING",
                                 "SHINY",        "HANDS_APART", "PRINTED"};

std::string WithTraits(std::string text, unsigned traits) {
    std::string lines;
    for (std::size_t i = 0; i < std::size(Names); ++i) {
        if (traits >> i & 1) lines += std::string("#define ") + Names[i] + "\n";
    }
    return text.insert(text.find('\n') + 1, lines);  // the version comes first
}

}  // namespace

// Keeps references to the texts, which must outlive it: With compiles from them later.
ProgramVariants::ProgramVariants(const char* name, const std::string& vertex, const std::string& fragment,
                                 unsigned known)
    : name(name), vertex(vertex), fragment(fragment), known(known) {}

const Program& ProgramVariants::With(unsigned traits) {
    traits &= known;
    const auto found = made.find(traits);
    if (found != made.end()) return found->second;
    // A map's entries stay where they are, so references handed out earlier remain valid.
    return made.try_emplace(traits, name, WithTraits(vertex, traits), WithTraits(fragment, traits)).first->second;
}

}  // namespace Engine
