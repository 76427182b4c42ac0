using ContentTool.Autoplay;
using ContentTool.Bundles;
using ContentTool.Effects;
using ContentTool.Maps;
using ContentTool.Models;
using ContentTool.Pictures;
using ContentTool.Sounds;
using ContentTool.Sprites;
using ContentTool.Tables;
using ContentTool.Texts;
using ContentTool.Ui;

namespace ContentTool.Build;

/// <summary>All steps of the content build, in order. New kinds of content add their step here.</summary>
public static class ContentSteps
{
    public static readonly IReadOnlyList<IContentStep> All =
    [
        new TablesStep(),
        new TextStep(),
        new SpritesStep(),
        new PicturesStep(),
        new WindowsStep(),
        new ModelsStep(),
        new MapsStep(),
        new SoundsStep(),
        new EffectsStep(),
        new GraphsStep(),
        new BundlesStep(),
        new RevisionStep(),
    ];
}
