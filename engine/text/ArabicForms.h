#pragma once

namespace Engine {

/// Arabic letters change with their neighbours. Each form has a code point of its own, which labels without shaping can
/// draw, and Unicode's data tells which belongs to which letter.
class ArabicForms {
public:
    /// True for letters as they are typed, false for those that have their form already.
    static bool IsPlainLetter(char32_t letter);
    static bool IsFormed(char32_t letter);
    /// Vowel marks and the like, which plain labels can't place.
    static bool IsMark(char32_t letter);
    static bool JoinsNext(char32_t letter);
    static bool JoinsPrevious(char32_t letter);
    /// The letter itself when it has no such form.
    static char32_t Form(char32_t letter, bool joinedToPrevious, bool joinedToNext);
    /// What a lam and this alef become together; 0 for other letters.
    static char32_t LamAlef(char32_t alef, bool joinedToPrevious);
};

}  // namespace Engine
