/*
 * Steps through UTF-8 by skipping continuation bytes, without decoding or checking them. Steps
 * stop at 0 and at the text's size.
 */
#include "engine/text/Utf8.h"

#include <algorithm>

namespace Engine {
namespace {

// Continuation bytes have the top bits 10. In "é", the bytes C3 A9, C3 begins the letter and A9
// doesn't.
bool BeginsLetter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) != 0x80; }

}  // namespace

std::size_t Utf8::Before(std::string_view text, std::size_t place) {
    // `place` may be the text's size, but not more.
    if (place > 0) --place;
    while (place > 0 && !BeginsLetter(text[place])) --place;
    return place;
}

std::size_t Utf8::After(std::string_view text, std::size_t place) {
    if (place < text.size()) ++place;
    while (place < text.size() && !BeginsLetter(text[place])) ++place;
    return place;
}

int Utf8::Count(std::string_view text) { return static_cast<int>(std::ranges::count_if(text, BeginsLetter)); }

std::string_view Utf8::First(std::string_view text, int letters) {
    std::size_t end = 0;
    while (letters-- > 0 && end < text.size()) end = After(text, end);
    return text.substr(0, end);
}

}  // namespace Engine
