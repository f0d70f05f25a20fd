/*
 * Shows the distinct runes of a call one at a time. ShowRuneDetail lets the picture grow, and
 * ShowDetailResultUI then adds name, text and buttons, either when the growth ends or when a tap
 * runs SkipDetailAction. NextResultBtn calls ShowRuneDetail again, until _resultIndex has passed
 * the last rune and the board takes over.
 */
namespace Game;

/// <summary>One card for each kind of rune that came.</summary>
public partial class RuneGachaAction_Popup
{
    SceneObject _detailInfoSet = null!;
    Tween? _detailActionSeq;

    void ShowRuneDetail()
    {
        if (_resultIndex >= _runeIds.Count)
        {
            ShowRuneTotal();
            return;
        }
        ResetRuneDetail();
        CloseDetailResultUI();
        var image = GetImage(Images.DetailRuneImage);
        image.Object.Active = true;
        // The index moves on here already, so ShowDetailResultUI finds the rune on show at
        // _resultIndex - 1.
        image.Sprite = Pictures.GetRuneSprite(_runeIds[_resultIndex++]);
        SetActiveAndEventToActionBtn(true, SkipDetailAction);
        _detailActionSeq = image.Object.ScaleTo(1, 0.8).Ease(Ease.OutBack).OnComplete(ShowDetailResultUI);
    }

    void ResetRuneDetail()
    {
        var rune = GetImage(Images.DetailRuneImage).Object;
        (rune.LocalScale, rune.LocalAngles) = (Vector3.Zero, Vector3.Zero);
    }

    void CloseDetailResultUI()
    {
        Show(false, Buttons.NextResultBtn, Buttons.ResultSkipBtn);
        _detailInfoSet.Active = false;
    }

    void SkipDetailAction()
    {
        // Without the kill the tween would run to its end and call ShowDetailResultUI a second
        // time, sound included.
        _detailActionSeq?.Kill();
        GetImage(Images.DetailRuneImage).Object.LocalScale = Vector3.One;
        ShowDetailResultUI();
    }

    void ShowDetailResultUI()
    {
        SetActiveAndEventToActionBtn(false);
        Show(true, Buttons.NextResultBtn, Buttons.ResultSkipBtn);
        var id = _runeIds[_resultIndex - 1];
        var grade = Services.Rune.GetRuneGrade(id);
        Managers.Global.Sound.Play(grade == RuneGrade.Legendary ? "legend" : "rune card", grade == RuneGrade.Legendary ? 0.4f : 0.3f);
        GetImage(Images.DetailNewTag).Object.Active = _newTagList.Contains(id);
        SetGrade(grade, GetImage(Images.DetailInfoBG), GetImage(Images.DetailRuneNameBG));
        GetTextMesh(Texts.DetailRuneNameText).SetRuneName(id);
        // The text is that of level 0, whatever level the player's own rune has.
        SetDescription(GetTextMesh(Texts.DetailRuneInfoText), id, 0);
        _detailInfoSet.Active = true;
    }
}
