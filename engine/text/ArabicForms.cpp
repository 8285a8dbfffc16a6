/*
 * Finds the forms of Arabic letters by turning ICU's data around: a form's code point decomposes
 * to its plain letter, and the type of the decomposition tells where in a word it stands. The
 * table is filled once, at first use, and then serves Form and LamAlef. The questions about
 * joining and marks go straight to ICU's character properties.
 */
#include "engine/text/ArabicForms.h"

#include <unicode/normalizer2.h>
#include <unicode/uchar.h>

#include <unordered_map>

namespace Engine {
namespace {

constexpr char32_t Lam = 0x0644;

struct Forms {
    // 0 stands for a form that doesn't exist.
    char32_t isolated = 0, final = 0, initial = 0, medial = 0;
    char32_t Pick(bool previous, bool next) const {
        return previous ? (next ? medial : final) : (next ? initial : isolated);
    }
};

struct Table {
    std::unordered_map<char32_t, Forms> letters;
    std::unordered_map<char32_t, Forms> afterLam;

    Table() {
        UErrorCode error = U_ZERO_ERROR;
        const auto* normalizer = icu::Normalizer2::getNFKCInstance(error);
        // The table then stays empty: Form gives letters back unchanged and LamAlef gives 0.
        if (U_FAILURE(error)) return;
        for (char32_t form = 0xFB50; form <= 0xFEFC; ++form) {
            icu::UnicodeString plain;
            if (!normalizer->getRawDecomposition(static_cast<UChar32>(form), plain)) continue;
            Forms* forms = nullptr;
            // 0xFE91, for example, decomposes to 0x0628 with the type initial, so it becomes that
            // letter's initial form. 0xFEFB gives lam and 0x0627 and is kept under the alef.
            if (plain.length() == 1) forms = &letters[plain[0]];
            // Block A has hundreds of other ligatures, which no one misses.
            if (plain.length() == 2 && plain[0] == Lam && form >= 0xFEF5) forms = &afterLam[plain[1]];
            if (!forms) continue;
            switch (u_getIntPropertyValue(static_cast<UChar32>(form), UCHAR_DECOMPOSITION_TYPE)) {
                case U_DT_ISOLATED: forms->isolated = form; break;
                case U_DT_FINAL: forms->final = form; break;
                case U_DT_INITIAL: forms->initial = form; break;
                case U_DT_MEDIAL: forms->medial = form; break;
                default: break;
            }
        }
    }
    static const Table& Get() {
        static const Table table;
        return table;
    }
};

int JoiningType(char32_t letter) { return u_getIntPropertyValue(static_cast<UChar32>(letter), UCHAR_JOINING_TYPE); }

}  // namespace

bool ArabicForms::IsPlainLetter(char32_t letter) {
    // The range also holds digits such as 0x0660 and the tatweel 0x0640, which their category
    // keeps out.
    return letter >= 0x0620 && letter <= 0x06FF && u_charType(static_cast<UChar32>(letter)) == U_OTHER_LETTER;
}
bool ArabicForms::IsFormed(char32_t letter) {
    return (letter >= 0xFB50 && letter <= 0xFDFF) || (letter >= 0xFE70 && letter <= 0xFEFC);
}
bool ArabicForms::IsMark(char32_t letter) {
    return letter >= 0x0610 && letter <= 0x06FF && u_charType(static_cast<UChar32>(letter)) == U_NON_SPACING_MARK;
}

bool ArabicForms::JoinsNext(char32_t letter) {
    const int type = JoiningType(letter);
    return type == U_JT_DUAL_JOINING || type == U_JT_JOIN_CAUSING || type == U_JT_LEFT_JOINING;
}
bool ArabicForms::JoinsPrevious(char32_t letter) {
    const int type = JoiningType(letter);
    // Alef is right-joining: it joins the letter before it but not the one after.
    return type == U_JT_DUAL_JOINING || type == U_JT_JOIN_CAUSING || type == U_JT_RIGHT_JOINING;
}

char32_t ArabicForms::Form(char32_t letter, bool joinedToPrevious, bool joinedToNext) {
    const auto& letters = Table::Get().letters;
    const auto found = letters.find(letter);
    const auto form = found == letters.end() ? 0 : found->second.Pick(joinedToPrevious, joinedToNext);
    // Alef has no initial form, for example, so it stays as it is when only the next letter is
    // joined.
    return form ? form : letter;
}

char32_t ArabicForms::LamAlef(char32_t alef, bool joinedToPrevious) {
    const auto& alefs = Table::Get().afterLam;
    const auto found = alefs.find(alef);
    // An alef never joins onward, so only two forms are possible: 0x0627 gives 0xFEFB alone and
    // 0xFEFC after a joined letter.
    return found == alefs.end() ? 0 : found->second.Pick(joinedToPrevious, false);
}

}  // namespace Engine
