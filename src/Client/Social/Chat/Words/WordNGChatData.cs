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
        var masked = new StringBuilder(text);
        var allowed = TakeOut(masked, tables.wordOKData);
        foreach (var row in elements)
        {
            if (row.NGWord.Length > 0)
                masked.Replace(row.NGWord, new('*', row.NGWord.Length));
        }
        while (allowed.TryPop(out var word))
            masked.Insert(word.position, word.text);
        return masked.ToString();
    }

    static Stack<(int position, string text)> TakeOut(StringBuilder text, WordOKData words)
    {
        var found = new Stack<(int, string)>();
        foreach (var word in words.elements.Select(row => row.OKWord).Where(word => word.Length > 0))
        {
            for (int at; (at = text.ToString().IndexOf(word, StringComparison.Ordinal)) >= 0; text.Remove(at, word.Length))
                found.Push((at, word));
        }
        return found;
    }
}
