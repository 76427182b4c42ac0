namespace GELM;

/// <summary>A choice with its picture, and a line or a bar below its name.</summary>
public sealed class GuildChoiceBar : TextSubtitleToggleBar
{
    public new const string templatePath = "GELM/GuildWindow/GuildChoiceBar";

    [Bound] AtlasImage icon = null!;
    [Bound] GuildGauge gauge = null!;

    /// <param name="title">Its name.</param>
    /// <param name="subTitle">Stands below it, when there is something to say.</param>
    /// <param name="atlas">Has the picture.</param>
    /// <param name="picture">The picture's name.</param>
    /// <param name="share">How far it has come; none for what does not grow.</param>
    public void Show(string title, string subTitle, SpriteAtlas? atlas, string picture, double? share = null)
    {
        titleText.Value = title;
        subTitleText.Value = subTitle;
        subTitleText.Object.Active = subTitle.Length > 0;
        icon.atlas = atlas;
        icon.spriteName = picture;
        gauge.Object.Active = share is not null;
        gauge.Show(share ?? 0);
    }
}
