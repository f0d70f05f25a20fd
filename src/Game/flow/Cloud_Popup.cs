using System.Collections;

namespace Game;

/// <summary>Clouds that close over the screen while one part of the game makes room for another.</summary>
public class Cloud_Popup : UI_Popup
{
    public enum Images { CloudSet, LeftCloud1, LeftCloud2, RightCloud1, RightCloud2, TipImage }
    public enum Texts { TipText }

    /// <summary>How near to the middle they come, as a share of the way.</summary>
    const float Closed = 0.2f;

    static readonly Images[] Clouds = [Images.LeftCloud1, Images.LeftCloud2, Images.RightCloud1, Images.RightCloud2];

    float _leftStartPosX, _rightStartPosX;

    /// <summary>The player already goes on to somewhere else, under other clouds. Nobody arrives here.</summary>
    public bool IsOvertaken { get; set; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        // However wide the window is, two side by side fill it, and they come from outside.
        var width = GetImage(Images.RightCloud2).Object.Rect!.Width;
        var scale = Math.Max(1, 0.65f * Screen.Width / width);
        _rightStartPosX = (Screen.Width + width * scale) / 2;
        _leftStartPosX = -_rightStartPosX;
        foreach (var name in Clouds)
        {
            var cloud = GetImage(name).Object;
            cloud.LocalScale = new Vector3(scale);
            var x = name is Images.LeftCloud1 or Images.LeftCloud2 ? _leftStartPosX : _rightStartPosX;
            cloud.Rect!.AnchoredPosition = cloud.Rect.AnchoredPosition with { X = x };
        }
        Managers.Global.Sound.Play("cloud");
    }

    /// <param name="onLoaded">Called while nothing can be seen.</param>
    /// <param name="onCompleted">Called when the clouds have gone.</param>
    public void ShowCloud(Action onLoaded, Action onCompleted)
    {
        var sky = GetImage(Images.CloudSet);
        sky.Object.Active = true;
        sky.FadeTo(1, 0.5f).Ease(Ease.InSine);
        MoveClouds(Closed, 0.5f, 0.7f, Ease.OutSine);
        CloseCloud(onLoaded, onCompleted);
    }

    public void CloseCloud(Action onLoaded, Action onCompleted) => StartRoutine(CloseCo(onLoaded, onCompleted));

    IEnumerator CloseCo(Action onLoaded, Action onCompleted)
    {
        yield return Util.GetWait(0.8f);
        onLoaded();
        yield return Util.GetWait(0.2f);
        if (!IsOvertaken) Services.Input.CamZoom_PosZ();
        MoveClouds(1, 0.4f, 0.5f, Ease.InSine);
        var sky = GetImage(Images.CloudSet);
        sky.FadeTo(0, 0.5f).Ease(Ease.OutSine).OnComplete(() =>
        {
            sky.Object.Active = false;
            Exit();
            if (!IsOvertaken) onCompleted();
        });
    }

    /// <summary>They go by themselves.</summary>
    public override void OnEscape() { }

    void MoveClouds(float share, float first, float second, Ease ease)
    {
        void Move(Images cloud, float startX, float seconds) => GetImage(cloud).Object.Rect!.AnchorX(startX * share, seconds).Ease(ease);
        Move(Images.LeftCloud1, _leftStartPosX, first);
        Move(Images.LeftCloud2, _leftStartPosX, second);
        Move(Images.RightCloud1, _rightStartPosX, first);
        Move(Images.RightCloud2, _rightStartPosX, second);
    }

    public void ShowTipText() => GetImage(Images.TipImage).Object.Active = true;

    public void CloseTipText() => GetImage(Images.TipImage).Object.Active = false;
}
