/// <summary>
/// Checks how UIUtil.GetModifiedMessage turns bracketed colour codes and a written backslash-n into
/// rich text. White ends the current colour instead of opening a tag, and a colour left open is
/// closed at the end.
/// </summary>
public class ModifiedMessageTests
{
    [Theory]
    [InlineData(null, null)]
    [InlineData("", "")]
    [InlineData(@"one\ntwo", "one\ntwo")]
    [InlineData("a[-]b", "a[-]b")]
    [InlineData("[FF0000]a", "<color=#FF0000>a</color>")]
    [InlineData("[FF0000]red[-] and [00ff00]green", "<color=#FF0000>red</color> and <color=#00ff00>green</color>")]
    [InlineData("[FF0000]red[FFFFFF] white", "<color=#FF0000>red</color> white")]
    [InlineData("[Lv 3] [FF0000]a[-]", "[Lv 3] <color=#FF0000>a</color>")]
    public void StoredMarkupIsShownAsRichText(string? stored, string? shown)
    {
        Assert.Equal(shown, UIUtil.GetModifiedMessage(stored));
        // Converting a converted text again must change nothing.
        Assert.Equal(shown, UIUtil.GetModifiedMessage(shown));
    }
}
