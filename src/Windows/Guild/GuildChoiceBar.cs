namespace GELM;

/// <summary>A row to choose from, with a picture, a name, and a line of text or a progress bar below it.</summary>
public sealed class GuildChoiceBar : TextSubtitleToggleBar
{
    public new const string templatePath = "GELM/GuildWindow/GuildChoiceBar";

    [Bound] AtlasImage icon = null!;
    [Bound] GuildGauge gauge = null!;

    /// <param name="title">Name of the choice.</param>
    /// <param name="subTitle">Text below the name; empty for none.</param>
    /// <param name="atlas">Atlas that contains the picture.</param>
    /// <param name="picture">Name of the picture in the atlas.</param>
    /// <param name="share">Progress from 0 to 1; null hides the bar.</param>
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
