public partial class AvatarUtil
{
    const string instanceMatFooter = " (Instance)";

    /// <summary>Changes the shaders of models so that they can be previewed in a window.</summary>
    public static void SetPreviewShader(params ReadOnlySpan<SceneObject?> objects)
    {
        foreach (var model in objects)
        {
            foreach (var renderer in model.Exists() ? model.GetAllBelow<MeshRenderer>(withInactive: false) : [])
            {
                if (!Array.Exists(renderer.SharedMaterials, material => MorvikShaders.GetPreviewShader(material.Shader) is not null))
                    continue;
                foreach (var material in renderer.Materials)
                    material.Shader = MorvikShaders.GetPreviewShader(material.Shader) ?? material.Shader;
            }
        }
    }

    /// <summary>Releases the materials that were copied for a model. The model's mesh is released later, together with the model.</summary>
    public static void UnloadAvatar(SceneObject? target)
    {
        foreach (var renderer in target.Exists() ? target.GetAllBelow<Renderer>() : [])
            DestroyInstancedMaterials(renderer);
    }

    /// <summary>Releases the materials that were copied for a renderer.</summary>
    public static void DestroyInstancedMaterials(Renderer render)
    {
        foreach (var material in render.SharedMaterials)
        {
            if (!material.Name.EndsWith(instanceMatFooter, StringComparison.Ordinal))
                return;
            material.Destroy();
        }
        render.SharedMaterials = [];
    }
}
