/*
 * Turns marked-up text into lines of styled runs with measured widths. Reader first splits the
 * text into letters, styles and paragraph ends; Breaker then groups the letters of a paragraph
 * into words, packs these into lines and joins letters of one style into runs. Letters view the
 * caller's text and point into the reader's styles by index, so both must outlive the breaking,
 * while the finished runs own their strings. Right-to-left paragraphs are turned into reading
 * order to be broken, and each of their lines is turned back.
 */
#include "engine/ui/TextLines.h"

#include <algorithm>
#include <cctype>
#include <cstdlib>
#include <utility>

#include "engine/ui/Fonts.h"
#include "engine/ui/Theme.h"

namespace Engine {
namespace {

constexpr float SpriteSize = 1.25f;        // of the text's size
constexpr float ArabicLineHeight = 1.16f;  // its letters reach further up and down

struct Style {
    float size;
    bool bold;
    bool italic;
    std::optional<Colour> colour;
    std::string sprite;
};
struct Letter {
    // Views the source text; empty for a sprite.
    std::string_view bytes;
    std::size_t style;
    float width;
};
// A range of letter indexes. A single right-to-left letter makes the whole word right-to-left.
struct Word {
    std::size_t begin;
    std::size_t end;  // without the space behind it
    float width;
    bool rightToLeft;
};

bool IsRightToLeft(char32_t letter) {
    // Hebrew, Arabic and neighbouring scripts, then their presentation forms. The last range ends
    // before U+FEFF, the byte order mark.
    return (letter >= 0x590 && letter <= 0x8FF) || (letter >= 0xFB1D && letter <= 0xFDFF) ||
           (letter >= 0xFE70 && letter <= 0xFEFC);
}

std::optional<Colour> ColourNamed(std::string_view name) {
    static constexpr std::pair<std::string_view, std::string_view> Names[] = {
        {"black", "#000000"},  {"blue", "#0000FF"}, {"green", "#008000"},     {"orange", "#FF8000"},
        {"purple", "#A020F0"}, {"red", "#FF0000"},  {"white", "#FFFFFF"},     {"yellow", "#FFEB04"},
        {"grey", "#808080"},   {"gray", "#808080"}, {"lightblue", "#ADD8E6"}, {"cyan", "#00FFFF"},
    };
    const auto bare = name.starts_with('#') ? name.substr(1) : name;  // "#yellow" is written here and there
    // These names win over the theme's, so "red" is #FF0000 whatever the theme says. Only a name
    // not listed here is read as hex, if it has a "#", or looked up in the theme.
    for (const auto& [known, hex] : Names) {
        if (known == bare) return Colour::FromHex(hex);
    }
    return name.starts_with('#') ? Colour::FromHex(name) : Theme::GetColour(name);
}

/// Splits marked-up text into letters with a style each.
class Reader {
public:
    Reader(std::string_view text, const TextLines::Format& format) {
        // Style 0 is the plain format, in use while no tag is open.
        styles.push_back({format.size, format.bold, format.italic, {}, {}});
        while (!text.empty()) {
            if (text.front() == '<' && TakeTag(text)) continue;
            TakeLetter(text);
        }
        // The last paragraph has no break behind it, so its end is added here. Text that ends in a
        // newline therefore gets an empty last line.
        paragraphs.push_back(letters.size());
    }

    std::vector<Letter> letters;
    std::vector<Style> styles;
    std::vector<std::size_t> paragraphs;  // where each ends

private:
    void TakeLetter(std::string_view& text) {
        const auto before = text;
        const char32_t letter = Fonts::TakeLetter(text);
        if (letter == '\n') return paragraphs.push_back(letters.size());
        // Drops the other control characters, tabs included.
        if (letter < ' ') return;
        const auto& style = styles[current];
        letters.push_back({before.substr(0, before.size() - text.size()), current,
                           Fonts::Find(letter, style.bold).advance * style.size});
    }

    /// False for a "<" that begins no tag.
    bool TakeTag(std::string_view& text) {
        const auto end = text.find('>');
        // "<>" stays text, as does "<3" by the next check. A second "<" before the ">" also means
        // that this one began no tag.
        if (end == std::string_view::npos || end < 2) return false;
        const char first = text[1];
        if (first != '/' && first != '#' && !std::isalpha(static_cast<unsigned char>(first))) return false;
        auto tag = text.substr(1, end - 1);
        if (tag.find('<') != std::string_view::npos) return false;
        // From here on the tag is swallowed, even if Open or Close makes nothing of its name.
        text.remove_prefix(end + 1);
        if (tag.starts_with('#')) {
            Open("color", tag);
            return true;
        }
        if (tag.starts_with('/')) {
            Close(tag.substr(1));
            return true;
        }
        const auto equals = tag.find('=');
        auto value = equals == std::string_view::npos ? std::string_view() : tag.substr(equals + 1);
        if (value.size() > 1 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
        Open(tag.substr(0, equals), value);
        return true;
    }

    void Open(std::string_view name, std::string_view value) {
        // A copy of the style around it, so nested tags add up: "<b><i>" is bold and italic. It
        // also stays valid when push_back moves the styles.
        Style next = styles[current];
        if (name == "br") return paragraphs.push_back(letters.size());
        if (name == "sprite") {
            // A sprite is one letter without bytes and with a style of its own. current stays as
            // it was, so the text behind it goes on as before. At size 20 it is 25 wide.
            next.sprite = value;
            styles.push_back(next);
            letters.push_back({{}, styles.size() - 1, next.size * SpriteSize});
            return;
        }
        // An empty size reads as 0 and is clamped to 1.
        if (name == "b") next.bold = true;
        else if (name == "i") next.italic = true;
        else if (name == "color") next.colour = ColourNamed(value);
        else if (name == "size") next.size = std::clamp(std::strtof(std::string(value).c_str(), nullptr), 1.0f, 400.0f);
        else return;
        open.push_back({std::string(name), current});
        styles.push_back(next);
        current = styles.size() - 1;
    }

    void Close(std::string_view name) {
        // Only the innermost tag can be closed; others are ignored. In "<b><i>x</b>y" the y is
        // still bold and italic. A "<#...>" tag was opened as "color", so "</color>" ends it.
        if (open.empty() || open.back().first != name) return;
        current = open.back().second;
        open.pop_back();
    }

    std::size_t current = 0;
    std::vector<std::pair<std::string, std::size_t>> open;  // tag, and the style before it
};

class Breaker {
public:
    Breaker(const Reader& reader, const TextLines::Format& format) : reader(reader), format(format) {}

    void AddParagraph(std::size_t begin, std::size_t end) {
        auto words = WordsOf(begin, end);
        if (words.empty()) return AddLine(begin, begin);
        // Without a width the letters are taken as they stand, with all their spaces.
        if (format.width <= 0) return AddLine(begin, end);
        const auto toRight = std::ranges::count(words, true, &Word::rightToLeft);
        // Right-to-left if more than half of the words are, or if the last one drawn is, since
        // reading would start there. Two such words out of five, with a left-to-right word last,
        // leave it left-to-right.
        const bool rightToLeft = toRight * 2 > std::ssize(words) || (toRight > 0 && words.back().rightToLeft);
        if (rightToLeft) ReverseWords(words);
        BreakLines(words, rightToLeft);
    }

    TextLines result;

private:
    std::vector<Word> WordsOf(std::size_t begin, std::size_t end) const {
        std::vector<Word> words;
        bool inWord = false;
        for (auto i = begin; i < end; ++i) {
            const auto& letter = reader.letters[i];
            // inWord is tested first because KeepsTogether reads the letter before the space,
            // which exists only inside a word. A space that is kept becomes part of the word and
            // of its width.
            if (letter.bytes == " " && !(inWord && KeepsTogether(i, end))) {
                inWord = false;
                continue;
            }
            if (!inWord) words.push_back({i, i, 0, false});
            inWord = true;
            auto& word = words.back();
            word.end = i + 1;
            word.width += letter.width;
            auto bytes = letter.bytes;
            word.rightToLeft |= !bytes.empty() && IsRightToLeft(Fonts::TakeLetter(bytes));
        }
        return words;
    }

    /// French puts a space before these signs and inside its quotes, and no line breaks there.
    bool KeepsTogether(std::size_t space, std::size_t end) const {
        if (space + 1 == end) return false;
        const auto before = reader.letters[space - 1].bytes, after = reader.letters[space + 1].bytes;
        return before == "«" || after == "»" || after == "!" || after == "?" || after == ":" || after == ";";
    }

    /// From drawing order to reading order, and back: reverses all words, but keeps left-to-right phrases.
    static void ReverseWords(std::vector<Word>& words) {
        // With capitals for right-to-left words, "A b c D" is reversed to "D c b A", and then the
        // phrase is restored: "D b c A". A second call leads back to "A b c D".
        std::ranges::reverse(words);
        for (auto begin = words.begin(); begin != words.end();) {
            const auto end = std::find_if(begin, words.end(), [](const Word& word) { return word.rightToLeft; });
            std::reverse(begin, end);
            begin = end == words.end() ? end : end + 1;
        }
    }

    void BreakLines(const std::vector<Word>& words, bool rightToLeft) {
        std::vector<Word> line;
        float width = 0;
        for (const auto& word : words) {
            const float space = SpaceBefore(word);
            // The small allowance lets text fit into the width that was measured for it.
            if (!line.empty() && width + space + word.width > format.width + 0.01f) {
                AddLine(std::exchange(line, {}), rightToLeft);
                width = 0;
            }
            width += word.width + (line.empty() ? 0 : space);
            line.push_back(word);
        }
        AddLine(std::move(line), rightToLeft);
    }

    float SpaceBefore(const Word& word) const {
        const auto& style = reader.styles[reader.letters[word.begin].style];
        return Fonts::Find(' ', style.bold).advance * style.size;
    }

    void AddLine(std::vector<Word> words, bool rightToLeft) {
        // Back to drawing order, now that the line has its words.
        if (rightToLeft) ReverseWords(words);
        auto& line = NewLine();
        for (std::size_t i = 0; i < words.size(); ++i) {
            // WordsOf left out the spaces between words; one is put back for each gap, however
            // many there were.
            if (i > 0) AddLetter(line, {" ", reader.letters[words[i].begin].style, SpaceBefore(words[i])});
            for (auto letter = words[i].begin; letter < words[i].end; ++letter) AddLetter(line, reader.letters[letter]);
        }
        Finish(line);
    }
    void AddLine(std::size_t begin, std::size_t end) {
        auto& line = NewLine();
        for (auto letter = begin; letter < end; ++letter) AddLetter(line, reader.letters[letter]);
        Finish(line);
    }

    TextLines::Line& NewLine() {
        // Matches no style's index, so the first letter of the line opens a run.
        lastStyle = SIZE_MAX;
        arabic = false;
        return result.lines.emplace_back();
    }
    void AddLetter(TextLines::Line& line, const Letter& letter) {
        const auto& style = reader.styles[letter.style];
        if (letter.style != lastStyle || !style.sprite.empty()) {
            line.runs.push_back({{}, style.sprite, style.size, style.bold, style.italic, style.colour, 0});
            lastStyle = letter.style;
        }
        line.runs.back().text += letter.bytes;
        line.runs.back().width += letter.width;
        line.width += letter.width;
        line.size = std::max(line.size, style.size);
        auto bytes = letter.bytes;
        // A single byte is ASCII, and a sprite has none, so neither needs decoding.
        arabic |= bytes.size() > 1 && IsRightToLeft(Fonts::TakeLetter(bytes));
    }
    void Finish(TextLines::Line& line) {
        // A line without letters keeps the height of plain text: 18 * 1.25 = 22.5 by default.
        if (line.size == 0) line.size = format.size;
        if (arabic) {
            for (auto& run : line.runs) run.italic = false;  // Arabic letters have no italics
        }
        // One right-to-left letter raises the whole line: size 20 gives 20 * 1.25 * 1.16 = 29.
        line.height = line.size * format.lineHeight * (arabic ? ArabicLineHeight : 1);
        result.size.x = std::max(result.size.x, line.width);
        result.size.y += line.height;
    }

    const Reader& reader;
    const TextLines::Format& format;
    std::size_t lastStyle = 0;
    bool arabic = false;
};

}  // namespace

TextLines TextLines::Break(std::string_view text, const Format& format) {
    // Empty text has no line at all, while a lone newline has two empty ones.
    if (text.empty()) return {};
    const Reader reader(text, format);
    Breaker breaker(reader, format);
    std::size_t begin = 0;
    for (const auto end : reader.paragraphs) {
        breaker.AddParagraph(begin, end);
        // Line breaks are not stored as letters, so the next paragraph begins right where this one
        // ended.
        begin = end;
    }
    return std::move(breaker.result);
}

}  // namespace Engine
