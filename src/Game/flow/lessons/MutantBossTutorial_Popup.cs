using System.Collections;

namespace Game;

/// <summary>The lesson of the mutant boss. It shows the way there when the herd can win.</summary>
public class MutantBossTutorial_Popup : Tutorial_Popup_Base
{
    protected override IEnumerator Lesson()
    {
        Count();
        SetTitle("help_mutantraid");
        var gate = SceneObject.Find(nameof(MutantRaid))!;
        yield return LookAt(gate, 20);
        Explain("tutorial_mbr_desc");
        yield return Lead(() => Services.Game.PlayType == Define.PlayType.MutantRaid, () => InWorld(gate.Get<MutantRaid>()));
        ClosePopupUI();
    }
}
