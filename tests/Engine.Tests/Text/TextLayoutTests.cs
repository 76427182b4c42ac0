namespace Engine.Tests.Text;

public class TextLayoutTests : EngineTest
{
    static TextLayout Lay(string text, TextSettings settings, float width = float.PositiveInfinity, float height = float.PositiveInfinity)
    {
        var layout = new TextLayout();
        layout.Lay(text, settings, new(width, height));
        return layout;
    }

    static string[] LinesOf(string text, TextLayout layout) => [.. layout.Lines.Select(l => text[l.Start..l.End])];

    /// <summary>Returns the characters in the order in which they appear on the screen, from left to right.</summary>
    static string Seen(string text, TextLayout layout) =>
        string.Concat(layout.Characters.OrderBy(c => c.Min.X).Select(c => text[c.Source]));

    [Theory]
    [InlineData("the wind carries", 120, "the wind|carries")]
    [InlineData("the\u00A0wind carries", 120, "the\u00A0wind|carries")]
    [InlineData("10\u202Fkm 20\u202Fkm", 80, "10\u202Fkm|20\u202Fkm")]
    [InlineData("one  two", 50, "one|two")]
    [InlineData("a\nb\n", 500, "a|b|")]
    [InlineData("a\n\nb", 500, "a||b")]
    [InlineData("", 500, "")]
    [InlineData("Extraordinarily", 100, "Extraord|inarily")]
    [InlineData("風が島を運ぶ。糸", 100, "風が島を|運ぶ。糸")]
    [InlineData("雲風島運ぶ。糸", 120, "雲風島運|ぶ。糸")]
    [InlineData("「風」「島」", 96, "「風」|「島」")]
    [InlineData("新しいメンバー", 130, "新しい|メンバー")]
    [InlineData("島を離れました。", 170, "島を|離れました。")]
    [InlineData("広場の東側で鍛冶屋が待つ", 200, "広場の東側で|鍛冶屋が待つ")]
    [InlineData("光の結び目", 110, "光の|結び目")]
    [InlineData("手にしたもので攻撃します。", 270, "手にしたもので|攻撃します。")]
    [InlineData("全部で20個", 110, "全部で|20個")]
    [InlineData("石段へ。その先に行く", 160, "石段へ。|その先に行く")]
    [InlineData("強化して、もう一度", 200, "強化して、|もう一度")]
    [InlineData("きのこの森で休む", 100, "きのこの|森で休む")]
    [InlineData("ลมพัดเกาะ", 60, "ลมพัด|เกาะ")]
    public void LinesBreakOnlyAtPermittedPositions(string text, float width, string lines) =>
        Assert.Equal(lines.Split('|'), LinesOf(text, Lay(text, new() { Size = 24 }, width)));

    [Theory]
    [InlineData("Level:5", "Level: 5")]
    [InlineData("Price：999", "Price: 999")]
    [InlineData("Plum x3", "Plum x 3")]
    [InlineData("■Duels(3)", "■ Duels (3)")]
    [InlineData("Level: 5", "Level: 5")]
    [InlineData("20：05", "20:05")]
    [InlineData("Lv17～ ", "Lv17+ ")]
    [InlineData("Lv17～20", "Lv17–20")]
    [InlineData("Bye～ ", "Bye– ")]
    public void SpaceSeparatesLabelFromValueButNotHoursFromMinutes(string text, string alike)
    {
        Markup.HasWideSigns = false;
        Assert.Equal(WidthOf(alike), WidthOf(text), 0.5f);
        Markup.HasWideSigns = true;
    }

    static float WidthOf(string words) => Lay(words, new() { Size = 24 }).Extent.X;

    [Theory]
    [InlineData("戦力: 12", "戦力：12")]
    [InlineData("<b>戦力</b>:12", "戦力：12")]
    [InlineData("DP: 5/10", "DP：5/10")]
    [InlineData("衣装： 頭", "衣装：頭")]
    [InlineData("葉の剣 x3", "葉の剣 × 3")]
    [InlineData("x 3", "× 3")]
    public void CombinedTextUsesPunctuationOfItsLanguage(string text, string alike) => Assert.Equal(WidthOf(alike), WidthOf(text), 0.5f);

    [Theory]
    [InlineData("abc", "abc")]
    [InlineData("שלום", "םולש")]
    [InlineData("שלום abc", "abcםולש")]
    [InlineData("abc שלום", "abcםולש")]
    [InlineData("יש 12.5% לך", "ךל12.5%שי")]
    [InlineData("12 34 abc", "1234abc")]
    [InlineData("a (שלום) b", "a(םולש)b")]
    public void RightToLeftTextIsShownInReadingOrder(string text, string seen) => Assert.Equal(seen, Seen(text, Lay(text, new())));

    [Theory]
    [InlineData("Tiếng Việt Привет Ελλάδα")]
    [InlineData("風の島と糸")]
    [InlineData("바람의 섬")]
    [InlineData("风之岛")]
    [InlineData("風之島")]
    [InlineData("ที่นี่")]
    [InlineData("नमस्ते")]
    [InlineData("مرحبا")]
    public void FontsContainLettersOfEveryLanguage(string text)
    {
        var layout = Lay(text, new());
        Assert.True(layout.Glyphs.Length > 0);
        foreach (var glyph in layout.Glyphs)
            Assert.NotEqual(0, glyph.Id);
    }

    [Theory]
    [InlineData("Island", "Averia Serif GWF", 30)]
    [InlineData("Été à l’île", "Averia Serif GWF", 30)]
    [InlineData("Wyspa Łódź", "Noto Sans", 27.6)]
    [InlineData("Đảo gió", "Noto Sans", 27.6)]
    public void TitleUsesOneFontForAllLetters(string text, string family, float size)
    {
        var layout = Lay(text, new() { Font = Fonts.Title, Size = 30 });
        foreach (var glyph in layout.Glyphs)
            Assert.Equal((family, 700), (Fonts.Get(glyph.Face).Typeface.FamilyName, Fonts.Get(glyph.Face).Typeface.FontWeight));
        Assert.Equal(size, layout.Size, 0.01f);
    }

    [Theory]
    [InlineData("a<b>b</b>c", "abc")]
    [InlineData("<color=#F00>a</color><size=30>b</size><i>c</i>", "abc")]
    [InlineData("<COLOR=yellow>a", "a")]
    [InlineData("a</color>b", "ab")]
    [InlineData("<x>a<color=nocolour>", "<x>a<color=nocolour>")]
    [InlineData("1 < 2 > 1", "1<2>1")]
    public void KnownMarkupTagsAreHiddenAndOthersShown(string text, string seen)
    {
        Assert.Equal(seen, Seen(text, Lay(text, new())));
        Assert.Equal(text.Replace(" ", ""), Seen(text, Lay(text, new() { HasMarkup = false })));
        var escaped = Markup.Escape(text);
        Assert.Equal(text.Replace(" ", ""), Seen(escaped, Lay(escaped, new())).Replace("\u2060", ""));
    }

    [Fact]
    public void MarkupTagsChangeOnlyTheirOwnText()
    {
        var layout = Lay("a<color=#FF000080>b<size=48>c</size></color>d", new() { Size = 24 });
        var looks = layout.Glyphs.ToArray().Select(g => (layout.StyleOf(g).Color is not null, layout.SizeOf(g)));
        Assert.Equal([(false, 24f), (true, 24f), (true, 48f), (false, 24f)], looks);
    }

    [Fact]
    public void TooLongTextIsCutAndReportsVisibleLength()
    {
        const string text = "one <b>two</b> three four";
        var height = Lay("x", new()).Extent.Y;
        var truncated = Lay(text, new() { Overflow = TextOverflow.Truncate }, 100, height * 1.5f);
        Assert.Equal("one <b>two</b> ", text[..truncated.VisibleLength]);
        Assert.False(truncated.IsComplete);

        var dotted = Lay(text, new() { Overflow = TextOverflow.Ellipsis, Wraps = false }, 100, height);
        Assert.False(dotted.IsComplete);
        Assert.InRange(dotted.Extent.X, 70, 100);
        Assert.Equal(Lay("…", new()).Glyphs[0].Id, dotted.Glyphs[^1].Id);

        // A text continues on the next page after its last visible character. So even a box that is smaller than a letter must show at
        // least one.
        Assert.True(Lay(text, new() { Overflow = TextOverflow.Truncate }, 1, 1).VisibleLength > 0);
    }

    [Fact]
    public void TextShrinksOnlyAsMuchAsNecessary()
    {
        var settings = new TextSettings { Size = 40, SmallestSize = 10 };
        var layout = Lay("Extraordinarily long words", settings, 200, 100);
        Assert.InRange(layout.Size, 20, 35);
        Assert.InRange(layout.Extent.X, 1, 200.1f);
        Assert.InRange(layout.Extent.Y, 1, 100.1f);
        Assert.Equal(40, Lay("a", settings, 200, 100).Size);
        Assert.Equal(10, Lay(new string('m', 500), settings, 200, 100).Size);
    }

    [Theory]
    [InlineData(Alignment.UpperLeft, 0, 1)]
    [InlineData(Alignment.MiddleCenter, 0.5f, 0.5f)]
    [InlineData(Alignment.LowerRight, 1, 0)]
    public void TextPositionFollowsAlignment(Alignment alignment, float x, float y)
    {
        var layout = Lay("ab", new() { Alignment = alignment }, 200, 100);
        var first = layout.Characters.First();
        var last = layout.Characters.Last();
        Assert.Equal((200 - layout.Extent.X) * x, first.Min.X, 0.01f);
        Assert.Equal((100 - layout.Extent.Y) * y, first.Min.Y, 0.01f);
        Assert.Equal(0, Vector2.Distance(first.Min + layout.Extent, last.Max), 0.01f);
    }

    [Theory]
    [InlineData("one two three", 60)]
    [InlineData("ab\n\ncd", 500)]
    [InlineData("שלום abc", 500)]
    [InlineData("a<b>b</b>c", 500)]
    [InlineData("ab  ", 500)]
    [InlineData("שלום  ", 500)]
    public void CaretPositionMatchesCharacterIndex(string text, float width)
    {
        var layout = Lay(text, new(), width, 200);
        foreach (var character in layout.Characters)
            Assert.Equal(character.Source, layout.IndexAt(layout.CaretAt(character.Source) + new Vector2(0, 5)));
        Assert.Equal(text.Length, layout.IndexAt(layout.CaretAt(text.Length) + new Vector2(0, 5)));
    }

    [Fact]
    public void TextAfterTabIsAlignedRight()
    {
        var places = Lay("Weight\t10", new() { Size = 24 }, 300).Characters.ToList();
        Assert.Equal((0, 300), (MathF.Round(places[0].Min.X), MathF.Round(places[^1].Max.X)));
        Assert.InRange(Lay("Weight\t10", new() { Size = 24 }).Extent.X, 50, 200);
    }

    [Fact]
    public void LongTextAfterTabContinuesRightAlignedOnNextLine()
    {
        var places = Lay("Made for\tPath of the Stormblade\nWeight", new() { Size = 24 }, 300).Characters.ToList();
        var rest = places.Single(place => place.Source == "Made for\tPath of the Stormblade".Length - 1);
        Assert.InRange(rest.Max.X, 299, 301);
        Assert.InRange(places.First(place => place.Source > rest.Source).Min.X, 0, 2);
    }
}
