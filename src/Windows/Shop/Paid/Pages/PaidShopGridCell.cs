namespace PaidShop;

/// <summary>A section with a title and its icons.</summary>
public sealed class PaidShopGridCell : Component
{
    [Bound] Text titleText = null!;
    [Bound] Text descriptionText = null!;
    [field: Bound] public SceneObject gridRoot { get; } = null!;

    public void SetText(string title, string description)
    {
        titleText.Value = title;
        descriptionText.Value = description;
        titleText.Object.Active = title.Length > 0;
        descriptionText.Object.Active = description.Length > 0;
    }
}

/// <summary>A button of the index, which scrolls to a section.</summary>
public sealed class PaidShopGachaIndexCell : ButtonControlBase<PaidShopGachaIndexCell>
{
    [Bound] RawImage iconImage = null!;
    [Bound] Image selectImage = null!;
    [Bound] Text titleText = null!;

    public void SetInfo(PaidShopImageManager imageManager, string text, string iconUrl)
    {
        titleText.Value = text;
        iconImage.Object.Active = false;
        imageManager.RequestImage(picture =>
        {
            if (picture is null || !iconImage.Exists())
                return;
            iconImage.Texture = picture;
            iconImage.Object.Active = true;
        }, PaidShopImageInfo.ImageType.Category, iconUrl);
    }

    public void SetSelect(bool isSelect) => selectImage.Object.Active = isSelect;
}
