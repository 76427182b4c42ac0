/*
 * Takes a picture for each hairstyle or face on offer and keeps it in _pictures under the option's
 * ID. Change ends the previous run and starts TakePictures for these two kinds. A finished picture
 * goes straight to its cell if that is loaded; otherwise ShowStyle fetches it when the cell
 * appears.
 */
using System.Collections;
using GELM.Preview;
using static Morvik.Util.SalonUtil;

namespace GELM;

// Takes pictures of the character with each option, one after the other.
public partial class SalonMenuWindowController
{
    const int Pixels = 232;

    readonly Dictionary<int, RenderTexture> _pictures = [];

    protected override void OnDestroy()
    {
        StopPictures();
        base.OnDestroy();
    }

    IEnumerator TakePictures()
    {
        var (height, reach) = m_currentType == SalonType.HairType ? (1.38f, 0.54f) : (1.38f, 0.27f);
        foreach (var option in Options)
        {
            // A copy, so that trying out each option does not alter the look in the preview. Other
            // picked options, such as the hair colour, are kept in it.
            var look = m_salonData.EditAvatar.Clone();
            look.head_id_org = 0;
            if (m_currentType == SalonType.HairType)
                look.hair_id_org = option.ID;
            else
                look.face_id_org = option.ID;
            yield return FacePicture.Take(picture =>
            {
                _pictures[option.ID] = picture;
                if (m_view.smartScrollController.CellByIndex(Options.IndexOf(option))?.Get<SalonStyleCell>() is { } cell)
                    ShowPicture(cell, option.ID);
            }, look, Pixels, height, reach);
        }
    }

    void ShowPicture(SalonStyleCell cell, int id)
    {
        cell.picture.Texture = _pictures.GetValueOrDefault(id);
        // Hides the image until its picture exists, which also keeps a reused cell from showing
        // another option's picture.
        cell.picture.Enabled = cell.picture.Texture is not null;
    }

    void StopPictures()
    {
        // Tasks are stopped first, so that none adds a picture while the textures are being
        // destroyed.
        StopAllTasks();
        foreach (var picture in _pictures.Values)
            picture.Destroy();
        _pictures.Clear();
    }
}
