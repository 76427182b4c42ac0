using System.Text;

/// <summary>Table of words that are forbidden in the chat.</summary>
public sealed class WordNGChatData : DataAbstract<WordNGChatElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public WordNGChatElement? Find(string text) => FindInternal(row => row.NGWord.Length > 0 && text.Contains(row.NGWord, StringComparison.Ordinal));
    public bool Contains(string text) => Find(text) is not null;

    /// <summary>Replaces forbidden words with asterisks, except where they are part of an allowed word.</summary>
    public string ChangeString(string text)
    {
        var places = OutsideOf(tables.wordOKData, text);
        var rest = new StringBuilder(places.Count);
        foreach (var place in places)
            rest.Append(text[place]);
        foreach (var row in elements)
        {
            if (row.NGWord.Length > 0)
                rest.Replace(row.NGWord, new('*', row.NGWord.Length));
        }
        var masked = text.ToCharArray();
        var letters = rest.ToString();
        for (var i = 0; i < letters.Length; i++)
            masked[places[i]] = letters[i];
        return new(masked);
    }

    // Indices of all letters outside of allowed words. Removing one word may form another. Goes through the text only once for each word of
    // the table, because a player could send a text with thousands of them to hold up the server.
    static List<int> OutsideOf(WordOKData words, string text)
    {
        List<int> places = [.. Enumerable.Range(0, text.Length)];
        foreach (var word in words.elements.Select(row => row.OKWord).Where(word => word.Length > 0))
        {
            var rest = new List<int>(places.Count);
            foreach (var place in places)
            {
                rest.Add(place);
                if (EndsWith(rest, text, word))
                    rest.RemoveRange(rest.Count - word.Length, word.Length);
            }
            places = rest;
        }
        return places;
    }

    static bool EndsWith(List<int> places, string text, string word)
    {
        var start = places.Count - word.Length;
        var same = word.Length;
        while (start >= 0 && same > 0 && text[places[start + same - 1]] == word[same - 1])
            same--;
        return same == 0;
    }
}
