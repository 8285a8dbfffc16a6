#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// Rich text taken apart, so that its letters can change places and keep their looks: each letter knows the tags that
/// are open around it.
class TaggedText {
public:
    struct Letter {
        char32_t code = 0;
        int style = 0;
        std::string_view tag;      // for a tag that stands in the text like a letter: <sprite=cart>, <br>
        std::size_t source = 0;    // its first byte in the text
        bool rightToLeft = false;  // known once it is in its place
        bool IsBreak() const { return code == U'\n'; }
    };

    explicit TaggedText(std::string_view text);
    std::vector<Letter> letters;
    /// `letters` as text again.
    std::string Join() const;

private:
    using Tags = std::vector<std::string_view>;
    void ReadTag(std::string_view tag);

    std::vector<Tags> styles{{}};
};

}  // namespace Engine
