public partial class AvatarUtil
{
    const string instanceMatFooter = " (Instance)";

    /// <summary>Lights a model for windows, where its shaders have a variant for that: one of the same name that ends in " Preview".</summary>
    public static void SetPreviewShader(params ReadOnlySpan<SceneObject> objects)
    {
        foreach (var model in objects)
        {
            foreach (var renderer in model.GetAllBelow<MeshRenderer>(withInactive: false))
            {
                if (!renderer.SharedMaterials.Any(material => Shaders.Find(material.Shader + " Preview") is not null))
                    continue;
                foreach (var material in renderer.Materials)
                    material.Shader = Shaders.Find(material.Shader + " Preview") is null ? material.Shader : material.Shader + " Preview";
            }
        }
    }

    /// <summary>Frees the materials that a model has for itself.</summary>
    public static void DestroyInstancedMaterials(SceneObject model)
    {
        foreach (var renderer in model.GetAllBelow<MeshRenderer>())
        {
            foreach (var material in renderer.SharedMaterials)
            {
                if (material.Name.EndsWith(instanceMatFooter, StringComparison.Ordinal))
                    material.Destroy();
            }
        }
    }
}
