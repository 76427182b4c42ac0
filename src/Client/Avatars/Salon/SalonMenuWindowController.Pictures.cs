/*
 * Renders a preview of the edited character for each selectable hair or face style. TakePictures
 * works through the options in turn and stores each texture under the option's ID, and ShowPicture
 * puts it into a list cell. StopPictures ends the work and frees the textures.
 */
using System.Collections;
using GELM.Preview;
using static Morvik.Util.SalonUtil;

namespace GELM;

// The character with each style, one picture after the other.
public partial class SalonMenuWindowController
{
    const int Pixels = 232;

    static readonly Rectangle Near = new(0.17f, 0.22f, 0.62f, 0.62f);

    readonly Dictionary<int, RenderTexture> _pictures = [];

    protected override void OnDestroy()
    {
        StopPictures();
        base.OnDestroy();
    }

    IEnumerator TakePictures()
    {
        foreach (var option in Options)
        {
            // A copy, so that trying on a style does not change the look being edited.
            var look = m_salonData.EditAvatar.Clone();
            if (m_currentType == SalonType.HairType)
                look.hair_id_org = option.ID;
            else
                look.face_id_org = option.ID;
            yield return FacePicture.Take(picture =>
            {
                _pictures[option.ID] = picture;
                // The option may have no cell at the moment. Its picture is then only stored, for
                // a later call of ShowPicture.
                if (m_view.smartScrollController.CellByIndex(Options.IndexOf(option))?.Get<SalonStyleCell>() is { } cell)
                    ShowPicture(cell, option.ID);
            }, look, Pixels);
        }
    }

    void ShowPicture(SalonStyleCell cell, int id)
    {
        // Without a stored picture this is null, and the image is hidden until one arrives.
        cell.picture.Texture = _pictures.GetValueOrDefault(id);
        cell.picture.Enabled = cell.picture.Texture is not null;
        cell.picture.UvRect = m_currentType == SalonType.FaceType ? Near : Rectangle.Unit;
    }

    void StopPictures()
    {
        // Tasks stop first, so that TakePictures does not go on adding textures while the stored
        // ones are destroyed and forgotten.
        StopAllTasks();
        foreach (var picture in _pictures.Values)
            picture.Destroy();
        _pictures.Clear();
    }
}
