using System.Collections;

/// <summary>A character that only stands in the window of the interface that shows it.</summary>
public class AvatarPreviewPlayer : FieldPlayerController
{
    static readonly Vector3 OutOfView = new(10000, -10000, -10000);

    int _builds;
    bool m_destroyReq;
    Camera? previewCamera;

    /// <summary>Whether a look is still being built.</summary>
    public bool isLoading => _builds > 0;

    public override bool IsAvatarPrview => true;

    /// <summary>Shows a look. The task ends when the model stands.</summary>
    public virtual TaskHandle DisplayStart(AvatarDisplay? avatar, Camera? previewCamera)
    {
        this.previewCamera = previewCamera;
        avatarDisplay.set(avatar ?? new());
        // A window may hide its preview while the model is built.
        return CoroutineManager.Shared.StartTask(Display());
    }

    /// <summary>Takes the character away at once. It ends when nothing is built for it any more.</summary>
    public virtual void DestroyRequest()
    {
        Object.SetParent(null, keepWorld: false);
        Transform.LocalPosition = OutOfView;
        m_destroyReq = true;
    }

    public override void SetAvatar(SceneObject model)
    {
        base.SetAvatar(model);
        CommonApiBase.SetLayer(model.Transform, MorvikLayerMask.inst.PREVIEW);
        AvatarUtil.SetBillBoardCamera(previewCamera, model);
    }

    protected override void OnUpdate()
    {
        if (m_destroyReq && !isLoading)
            Object.Destroy();
    }

    IEnumerator Display()
    {
        _builds++;
        try
        {
            yield return AvatarUtil.SetAvatarTask(this, avatarDisplay, Config.GraphicConfig.QualityType.High);
        }
        finally
        {
            _builds--;
        }
    }
}
