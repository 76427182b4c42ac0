namespace GELM;

/// <summary>A row of a hall's windows: a name, a line below it, and stars for how far it has come.</summary>
public sealed class GuildRoomFarmBar : ButtonControlBase<GuildRoomFarmBar>
{
    const string templatePath = "GELM/GuildRoom/GuildRoomFarmBar";

    [Bound] Image starIcon = null!;

    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public Text subTitleText { get; } = null!;

    public static GuildRoomFarmBar Create(ScrollView list) => UIUtil.CreateUI<GuildRoomFarmBar>(templatePath, list.Content!.Object);

    public void Show(string title, string subTitle, int stars, Action open)
    {
        (titleText.Value, subTitleText.Value) = (title, subTitle);
        starIcon.Object.Parent!.ClearCopies();
        for (var star = 0; star < stars; star++)
            starIcon.AddCopy();
        onClick.Clear();
        onClick.Add(_ => open());
    }
}
