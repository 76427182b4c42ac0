namespace LocalServer;

/// <summary>The pages to which the calendar of events leads.</summary>
static class SeasonPages
{
    const string Folder = "events/";

    static readonly Dictionary<string, (Words Title, Words Text)> Seasons = new()
    {
        ["kite-wind"] = (new("Kite Wind", "凧風"), new(
            "The wind has a plan again, and everybody holds on to something. Kites go up in the morning and come home for supper, most of them.",
            "風がまた何かたくらんでいて、誰もが何かにつかまっています。凧は朝に上がり、夕食までに帰ってきます。たいていは。")),
        ["long-light"] = (new("The Long Light", "長い日"), new(
            "The sun forgets to go down, and nobody reminds it. Children fish from the edge of the islands until their lines fall asleep.",
            "お日さまが沈むのを忘れていますが、誰も教えてあげません。子どもたちは島のふちで、糸が眠くなるまで釣りをします。")),
        ["lantern-tide"] = (new("Lantern Tide", "灯りの潮"), new(
            "Paper lamps drift between the islands, each with a wish in it. Please do not read them. The one with the soup was mine.",
            "紙の灯りが、願いごとを乗せて島のあいだを流れていきます。のぞかないでくださいね。スープのお願いは私のです。")),
        ["first-frost"] = (new("First Frost", "初霜"), new(
            "The fountain wears a hat of ice, and so should you. Snowballs are allowed from noon on. Odile aims well.",
            "噴水が氷の帽子をかぶりました。あなたも何かかぶりましょう。雪玉は正午から。オディールの狙いは正確です。")),
    };

    static readonly Words Goods = new(
        "The shop keeps a costume for each season, on its first page, and so do Twist and Hamper on Tether Quay, among their best prizes. "
            + "It goes when the season ends, and comes back a year later.",
        "ショップの最初のページには、季節ごとの衣装があります。もやい埠頭のツイストとハンパーの大当たりも、季節で変わります。季節が終わると片付けられ、一年後にまた戻ってきます。");

    /// <summary>None for a page that belongs to somebody else.</summary>
    public static WebAnswer? Find(string page, string language)
    {
        if (!page.StartsWith(Folder, StringComparison.Ordinal) || !Seasons.TryGetValue(page[Folder.Length..], out var season))
            return null;
        var title = season.Title.In(language);
        return WebAnswer.Page($"<!DOCTYPE html>\n<title>{title}</title>\n<h1>{title}</h1>\n<p>{season.Text.In(language)}</p>\n<p>{Goods.In(language)}</p>");
    }
}
