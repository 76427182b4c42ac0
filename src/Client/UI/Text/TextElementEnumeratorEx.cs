/// <summary>Steps through a text forwards and backwards, by the units that a text widget draws as one character.</summary>
public class TextElementEnumeratorEx
{
    const char SaraAm = '\u0E33';

    readonly List<TextElement> textList = [];
    int index = -1;

    public TextElementEnumeratorEx(string? text) => UpdateText(text);

    public string Current => GetTextElement();

    public int ElementIndex => textList[index].elementIndex;

    public int CurrentIndex => index;

    public int Count() => textList.Count;

    public string GetTextElement() => textList[index].str;

    public void Reset() => index = -1;

    public void ResetLast() => index = textList.Count;

    public void UpdateText(string? text)
    {
        textList.Clear();
        index = -1;
        for (var start = 0; start < (text?.Length ?? 0);)
        {
            var end = start + TextElements.LengthAt(text!, start);
            // Treats the Thai vowel SARA AM as part of the consonant before it. In Unicode it is a separate character, but it is drawn
            // above the consonant.
            if (end < text!.Length && text[end] == SaraAm)
                end += TextElements.LengthAt(text, end);
            textList.Add(new TextElement(text[start..end], start));
            start = end;
        }
    }

    public bool MoveNext()
    {
        index = Math.Min(index + 1, textList.Count);
        return index < textList.Count;
    }

    public bool MovePrevious()
    {
        index = Math.Max(index - 1, -1);
        return index >= 0;
    }

    /// <summary>Moves to the first character at or after an index; if there is none, to the last character.</summary>
    public void SetCurrentOnElementIndex(int elementIndex)
    {
        for (var i = 0; i < textList.Count; i++)
        {
            index = i;
            if (textList[i].elementIndex >= elementIndex)
                return;
        }
    }

    public static int GetUtf32CodePoint(string chStr)
    {
        if (!char.IsSurrogate(chStr[0]))
            return chStr[0];
        return chStr.Length > 1 && char.IsSurrogatePair(chStr[0], chStr[1]) ? char.ConvertToUtf32(chStr[0], chStr[1]) : 0;
    }

    public readonly struct TextElement(string str, int eleIdx)
    {
        public readonly string str = str;
        public readonly int elementIndex = eleIdx;
    }
}
