/// <summary>The window that covers the screen while the game loads.</summary>
public interface ILoadingWindow
{
    SceneObject Object { get; }
    void SetMainProgress(float value);
    void DisplayTips();
    void ChangeLogoToLoadingImage(LoadingImageData images);
}
