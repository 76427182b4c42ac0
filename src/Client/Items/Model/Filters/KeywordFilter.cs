namespace Morvik.Filter;

/// <summary>Lets names pass by a word. Without one it lets all pass.</summary>
public sealed class KeywordFilter(KeywordFilter.SearchType type, string? searchWord)
{
    public enum SearchType
    {
        /// <summary>The name is the word.</summary>
        Match,

        /// <summary>The name contains the word.</summary>
        KeyWord,
    }

    public SearchType Type { get; set; } = type;
    public string? SearchWord { get; set; } = searchWord;

    public bool Check(string checkWord) => string.IsNullOrEmpty(SearchWord) || Type switch
    {
        SearchType.Match => checkWord == SearchWord,
        SearchType.KeyWord => SearchWord.IsFoundIn(checkWord),
        _ => false,
    };
}
