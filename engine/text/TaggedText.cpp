/*
 * Takes rich text apart into letters that can be moved, and writes them out again with their tags.
 * The constructor decodes UTF-8 and hands tags to ReadTag, which either adds a new list of open
 * tags to `styles` or, for a tag that stands like a letter, adds a letter. Letters refer to their
 * list by index. Join compares the lists of neighbouring letters and writes the tags that differ.
 * Tags are views into the source text, which must therefore outlive the object.
 */
#include "engine/text/TaggedText.h"

#include <unicode/utf8.h>

#include <algorithm>
#include <cctype>

namespace Engine {
namespace {

// Unicode's object replacement character, which holds a sprite's place among the letters.
constexpr char32_t InlineObject = 0xFFFC;

/// "<color=#FF0000>" -> "color"; the short "<#FF0000>" is one, too.
std::string_view NameOf(std::string_view tag) {
    tag.remove_prefix(1);
    if (tag.starts_with('/')) tag.remove_prefix(1);
    return tag.starts_with('#') ? "color" : tag.substr(0, tag.find_first_of("= >"));
}

/// The tag that begins here; empty when "<" is only a sign.
std::string_view TagAt(std::string_view text) {
    if (text.size() < 3 || text[0] != '<') return {};
    if (!std::isalpha(static_cast<unsigned char>(text[1])) && text[1] != '/' && text[1] != '#') return {};
    // Another "<" or a line break before the ">" makes the first "<" plain text: in "<b <i>" just
    // "<i>" is a tag.
    const auto end = text.find_first_of("<>\n", 1);
    return end == text.npos || text[end] != '>' ? std::string_view() : text.substr(0, end + 1);
}

void Append(std::string& text, char32_t code) {
    char bytes[U8_MAX_LENGTH];
    int length = 0;
    U8_APPEND_UNSAFE(bytes, length, code);
    text.append(bytes, static_cast<std::size_t>(length));
}

}  // namespace

TaggedText::TaggedText(std::string_view text) {
    // Enough for all, since a letter takes at least one byte.
    letters.reserve(text.size());
    const auto size = static_cast<int>(text.size());
    for (int at = 0; at < size;) {
        if (const auto tag = TagAt(text.substr(static_cast<std::size_t>(at))); !tag.empty()) {
            ReadTag(tag);
            at += static_cast<int>(tag.size());
            continue;
        }
        int code = 0;
        // Kept now because the macro below moves `at` past the letter. Malformed bytes become
        // U+FFFD.
        const auto source = static_cast<std::size_t>(at);
        U8_NEXT_OR_FFFD(text.data(), at, size, code);
        letters.push_back({static_cast<char32_t>(code), static_cast<int>(styles.size()) - 1, {}, source});
    }
}

void TaggedText::ReadTag(std::string_view tag) {
    const auto name = NameOf(tag);
    if (name == "br" || name == "sprite") {
        letters.push_back({name == "br" ? U'\n' : InlineObject, static_cast<int>(styles.size()) - 1, tag});
        return;
    }
    // A copy, because earlier letters still refer to the old list. "<b>a<i>b</i>c" makes the lists
    // {}, {b}, {b, i}, {b}, and its letters get styles 1, 2 and 3.
    Tags open = styles.back();
    if (tag[1] != '/') {
        open.push_back(tag);
    } else {
        // Closes the innermost tag of that name, even if others were opened inside it. Without a
        // partner the list stays as it was.
        const auto last = std::find_if(open.rbegin(), open.rend(), [=](auto other) { return NameOf(other) == name; });
        if (last != open.rend()) open.erase(std::next(last).base());
    }
    styles.push_back(std::move(open));
}

std::string TaggedText::Join() const {
    std::string text;
    text.reserve(letters.size() * 3);
    const Tags* current = &styles.front();
    const auto change = [&](const Tags& wanted) {
        // Compares the tags' text, not the index, so equal lists need no tags between them. From
        // {b, i} to {b}, the shared part is b and just "</i>" is written.
        const auto kept = std::mismatch(current->begin(), current->end(), wanted.begin(), wanted.end());
        for (auto tag = current->end(); tag != kept.first;) text.append("</").append(NameOf(*--tag)).append(">");
        for (auto tag = kept.second; tag != wanted.end(); ++tag) text += *tag;
        current = &wanted;
    };
    for (const auto& letter : letters) {
        if (letter.style != 0 || !current->empty()) change(styles[static_cast<std::size_t>(letter.style)]);
        if (letter.tag.empty()) Append(text, letter.code);
        else text += letter.tag;
    }
    // The first list is empty, so this closes whatever is still open.
    change(styles.front());
    return text;
}

}  // namespace Engine
