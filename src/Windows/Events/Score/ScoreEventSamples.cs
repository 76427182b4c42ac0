/*
 * Registers a filler for each of three score event pages with WindowPreview, so that they can be
 * shown with invented rows instead of server data. Registration happens in a module initializer,
 * so no other code has to call it. Each filler copies the page's own template or creates cells,
 * then writes fixed values into them.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the windows of score events, as they look in the middle of a week.</summary>
static class ScoreEventSamples
{
    static readonly string[] names = ["Mirel", "Oddny of the Ember Steps", "Rowan", "Suli", "Torvan the Patient", "Wick", "Isolde", "Tam", "Bran", "Ysolt", "Finn", "Una"];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<TotalPointRankingBoardContentView>(page =>
        {
            // Points fall by 430 per place, from 6240 for the first to 1510 for the twelfth. The
            // fourth row, with 4950 points, is marked as the player's own.
            for (var i = 0; i < names.Length; i++)
                page.barTemplate.AddCopy().Show(new() { characterNo = i + 1, characterName = names[i], rankingPoint = 6240 - 430 * i, rankingRank = i + 1 }, isOwn: i == 3);
        });
        WindowPreview.AddSample<TotalPointRankingRewardContentView>(page =>
        {
            foreach (var text in (string[])["500 points\n5 coins\nWayfarer's plum x3", "1500 points\n10 coins\nWayfarer's plum x5", "3000 points\n10 coins\nFizzy second wind"])
                page.barTemplate.AddCopy().GetBelow<Text>()!.Value = text;
        });
        WindowPreview.AddSample<TotalPointRankingCreateContentView>(page =>
        {
            // Each bar pairs a room name with the field number whose picture it shows; the large
            // picture below uses the first room's field.
            foreach (var (name, field) in ((string, int)[])[("The Small Drum", 30600), ("The Thunder Drum", 30601), ("The Grand Draw", 30602)])
            {
                var bar = page.levelBar.AddCopy();
                bar.GetBelow<Text>()!.Value = name;
                bar.GetBelow<PlacePicture>()!.Show(field);
            }
            page.picture.Show(30600);
            foreach (var (title, value) in ((string, string)[])[("Points", "100"), ("Time", "00:03:00"), ("Power", "60"), ("Turns today", "4/5"), ("Takes", "Winning spoon")])
                UIUtil.CreateUI<TotalPointRankingCell>(TotalPointRankingCell.resourcePath, page.conditionRoot).SetText(title, value);
        });
    }
}
