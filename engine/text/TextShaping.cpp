/*
 * Turns text with Arabic letters from reading order into drawing order. After a quick test for
 * such letters, Arrange takes the text line by line: it drops marks, lets ICU's bidirectional
 * algorithm order the line, and replaces letters by their joined forms. Tags and source positions
 * travel with the letters, so ToVisual can write the tags again and Places can tell which bytes a
 * drawn letter stands for.
 */
#include "engine/text/TextShaping.h"

#include <unicode/ubidi.h>
#include <unicode/uchar.h>
#include <unicode/utf8.h>

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/text/ArabicForms.h"
#include "engine/text/Localisation.h"
#include "engine/text/TaggedText.h"

namespace Engine {
namespace {

using Letter = TaggedText::Letter;
using Letters = std::vector<Letter>;

template <class Match>
bool AnyLetter(std::string_view text, Match&& match) {
    const auto size = static_cast<int>(text.size());
    for (int at = 0; at < size;) {
        int code = 0;
        U8_NEXT_OR_FFFD(text.data(), at, size, code);
        // ASCII is passed over without calling `match`.
        if (code > 0x7F && match(static_cast<char32_t>(code))) return true;
    }
    return false;
}

/// Takes the letters in the order in which they are read.
void JoinLetters(Letters& letters) {
    Letters joined;
    joined.reserve(letters.size());
    // Whether the letter before reaches over to the current one.
    bool previousJoins = false;
    for (std::size_t i = 0; i < letters.size(); ++i) {
        Letter letter = letters[i];
        const char32_t plain = letter.code;
        // Format characters, such as the zero-width joiner, are dropped from the result, but first
        // they decide whether the letter after them connects.
        if (u_charType(static_cast<UChar32>(plain)) == U_FORMAT_CHAR) {  // not needed after this
            previousJoins = ArabicForms::JoinsNext(plain);
            continue;
        }
        const char32_t next = i + 1 < letters.size() ? letters[i + 1].code : 0;
        const bool withPrevious = previousJoins && ArabicForms::JoinsPrevious(plain);
        const bool withNext = ArabicForms::JoinsNext(plain) && ArabicForms::JoinsPrevious(next);
        previousJoins = ArabicForms::JoinsNext(plain);
        constexpr char32_t Lam = 0x0644;
        // Lam and a following alef are drawn as one letter. It keeps the lam's style and source,
        // the alef is skipped, and nothing connects after it, because an alef doesn't join
        // onwards.
        if (const auto both = plain == Lam ? ArabicForms::LamAlef(next, withPrevious) : 0) {
            letter.code = both;
            previousJoins = false;
            ++i;
        } else if (ArabicForms::IsPlainLetter(plain)) {
            letter.code = ArabicForms::Form(plain, withPrevious, withNext);
        }
        joined.push_back(letter);
    }
    letters = std::move(joined);
}

bool IsDigit(char32_t code) { return code >= U'0' && code <= U'9'; }

/// The minus of "-250" belongs to the number; the dash of "a-b" doesn't.
bool IsSignOfNumber(const Letters& line, std::size_t at) {
    if (line[at].code != U'-' && line[at].code != U'+') return false;
    if (at > 0 && u_isalnum(static_cast<UChar32>(line[at - 1].code))) return false;
    // The "$" counts because money is written "-$50", with the sign before the dollar.
    return at + 1 < line.size() && (IsDigit(line[at + 1].code) || line[at + 1].code == U'$');
}

/// A letter that the ordering rules treat as this one should be treated. One UTF-16 unit each, so that positions agree.
char16_t StandIn(const Letters& line, std::size_t at) {
    constexpr char16_t LeftToRight = u'a', RightToLeft = 0x05D0, Neutral = u'*', Digit = u'0';
    const char32_t code = line[at].code;
    if (ArabicForms::IsFormed(code)) return LeftToRight;  // is in order already
    // As a digit, the sign stays in front of its number; as a neutral, it could end up on the
    // other side in a right-to-left line.
    if (IsSignOfNumber(line, at)) return Digit;
    switch (u_charDirection(static_cast<UChar32>(code))) {
        case U_LEFT_TO_RIGHT: return LeftToRight;
        // Not as Arabic letters, which would tear "$" and "%" off the numbers after them.
        case U_RIGHT_TO_LEFT:
        case U_RIGHT_TO_LEFT_ARABIC: return RightToLeft;
        // Other characters stand for themselves, so ICU applies its own rules to digits, spaces
        // and "$". Those above 0xFFFF would take two units and shift all later positions, so they
        // become a neutral.
        default: return code <= 0xFFFF ? static_cast<char16_t>(code) : Neutral;
    }
}

void OrderLine(Letters& line) {
    std::u16string text;
    text.reserve(line.size());
    for (std::size_t i = 0; i < line.size(); ++i) text += StandIn(line, i);

    // A line of an Arabic game reads from the right even when it begins with a Latin name.
    const UBiDiLevel direction = Localisation::Selected().rightToLeft ? UBIDI_RTL : UBIDI_DEFAULT_LTR;
    const std::unique_ptr<UBiDi, decltype(&ubidi_close)> order(ubidi_open(), &ubidi_close);
    UErrorCode error = U_ZERO_ERROR;
    ubidi_setPara(order.get(), text.data(), static_cast<int>(text.size()), direction, nullptr, &error);
    // Indexed by place on the screen, and gives the place in the reading order.
    std::vector<int> from(line.size());
    ubidi_getVisualMap(order.get(), from.data(), &error);
    // The line then stays in reading order.
    if (U_FAILURE(error)) return;

    Letters ordered;
    ordered.reserve(line.size());
    for (const int index : from) {
        Letter letter = line[static_cast<std::size_t>(index)];
        // Odd levels run from right to left. There a "(" has to be drawn as ")", since the label
        // draws the characters as they are given.
        letter.rightToLeft = ubidi_getLevelAt(order.get(), index) % 2 == 1;
        if (letter.rightToLeft) {
            letter.code = static_cast<char32_t>(u_charMirror(static_cast<UChar32>(letter.code)));
        }
        ordered.push_back(letter);
    }
    line = std::move(ordered);
}

void Arrange(Letters& letters) {
    Letters result;
    for (auto begin = letters.begin(); begin != letters.end();) {
        // Lines are ordered one by one, so no letter crosses a break.
        const auto end = std::find_if(begin, letters.end(), [](const Letter& letter) { return letter.IsBreak(); });
        Letters line(begin, end);
        // Has to come before joining, which looks at direct neighbours: a vowel mark between two
        // letters would part them.
        std::erase_if(line, [](const Letter& letter) { return ArabicForms::IsMark(letter.code); });
        OrderLine(line);
        // JoinLetters needs reading order. The Arabic parts now stand in drawing order, from right
        // to left, so turning the line round puts them in reading order. Latin parts are backwards
        // meanwhile, and the second turn restores them.
        std::reverse(line.begin(), line.end());
        JoinLetters(line);
        std::reverse(line.begin(), line.end());
        result.insert(result.end(), line.begin(), line.end());
        begin = end;
        if (begin != letters.end()) result.push_back(*begin++);
    }
    letters = std::move(result);
}

}  // namespace

std::string TextShaping::ToVisual(std::string_view text) {
    if (!AnyLetter(text, ArabicForms::IsPlainLetter)) return std::string(text);
    TaggedText tagged(text);
    Arrange(tagged.letters);
    return tagged.Join();
}

std::vector<TextShaping::Place> TextShaping::Places(std::string_view text) {
    // The letters outlast the temporary object; their tags are views into `text`.
    auto letters = TaggedText(text).letters;
    if (AnyLetter(text, ArabicForms::IsPlainLetter)) Arrange(letters);
    std::vector<Place> places;
    // `to` begins as the end of the text and is lowered below.
    for (const auto& letter : letters) places.push_back({letter.code, letter.source, text.size(), letter.rightToLeft});
    // Letters that were joined into one, and marks, belong to the one before.
    for (auto& place : places) {
        // Looks through all places, because the next one drawn needn't be the next one read. With
        // lam at byte 0, alef at 2 and another letter at 4, the joined letter has from 0 and gets
        // to 4.
        for (const auto& other : places)
            if (other.from > place.from) place.to = std::min(place.to, other.from);
    }
    return places;
}

bool TextShaping::IsRightToLeft(std::string_view text) {
    // Formed letters count too, so text that has been through ToVisual is still recognised.
    return AnyLetter(
        text, [](char32_t letter) { return ArabicForms::IsPlainLetter(letter) || ArabicForms::IsFormed(letter); });
}

}  // namespace Engine
