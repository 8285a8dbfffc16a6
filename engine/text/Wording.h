#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// What a text says, whatever the language. Code that shows it must read it again when the player chooses another
/// language; labels do so by themselves:
///
///     label.SetText(Wording("General", "Level") + " " + std::to_string(level));
///     label.SetText(Wording("Shop", "Waiting", {std::to_string(count)}));
///
/// where the text may be "{0, plural, one {# waits} other {# wait}}".
class Wording {
public:
    Wording() = default;
    /// The same in every language, and drawn as it is.
    Wording(std::string text) : text(std::move(text)) {}
    Wording(std::string_view text) : text(text) {}
    Wording(const char* text) : text(text) {}
    /// An entry of a table of texts.
    Wording(std::string table, std::string entry);
    /// The same with {0}, {1} and so on filled in, in the order that the language wants. Whole numbers can choose
    /// between singular and plural.
    Wording(std::string table, std::string entry, std::vector<Wording> arguments);
    /// Anything else. `read` may be called again at any later time, so let it capture values, not references.
    explicit Wording(std::function<std::string()> read) : read(std::move(read)) {}

    /// In the chosen language, letters in the order in which they are read.
    std::string Read() const { return read ? read() : text; }
    /// Letters in the order in which a label draws them.
    std::string Shaped() const;
    bool FollowsLanguage() const { return read != nullptr; }
    bool IsEmpty() const { return !read && text.empty(); }
    /// Whether both say the same in the chosen language.
    bool operator==(const Wording& other) const { return Read() == other.Read(); }

private:
    std::string text;
    std::function<std::string()> read;
};

Wording operator+(Wording left, Wording right);

}  // namespace Engine
