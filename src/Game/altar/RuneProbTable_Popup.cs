using System.Globalization;

namespace Game;

/// <summary>How likely each rune is to answer a call.</summary>
public class RuneProbTable_Popup : AltarPopup
{
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }
    public enum Texts { TotalGradeText, TotalProbText }

    /// <summary>Percent, by grade.</summary>
    readonly float[] _runeGradeTotalProb = Constants.RuneGachaProbs;

    List<(int Id, RuneData Data)> _runeDatas = [];
    Dictionary<RuneGrade, float> _runeGradeProb = [];
    RecyclingList _scroll = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Part<RecyclingList>("ProbList");
        _scroll.Fill += OnFill;
        SettingRuneData();
        GetTextMesh(Texts.TotalGradeText).SayWords(GetTotalGradeName());
        GetTextMesh(Texts.TotalProbText).Text = GetTotalProb();
    }

    public override void Init()
    {
        base.Init();
        ShowProb();
    }

    void ShowProb() => _scroll.Init(_runeDatas.Count);

    void SettingRuneData()
    {
        _runeDatas = [.. Constants.RuneDatas.OrderBy(rune => rune.Value.Grade).ThenBy(rune => rune.Key).Select(rune => (rune.Key, rune.Value))];
        _runeGradeProb = _runeDatas.GroupBy(rune => rune.Data.Grade)
            .ToDictionary(grade => grade.Key, grade => _runeGradeTotalProb[(int)grade.Key] / grade.Count());
    }

    static string GetTotalGradeName() => string.Join("<br>", new[] { "legendary", "unique", "epic", "rare", "normal" }.Select(Words.GetText));

    string GetTotalProb() => string.Concat(_runeGradeTotalProb.Reverse().Select(share => $"{share.ToString("F2", CultureInfo.CurrentCulture)}%<br>"));

    void OnFill(int index, SceneObject row) => row.Get<UI_RuneProbItem>()!.Init(_runeDatas[index], _runeGradeProb[_runeDatas[index].Data.Grade], index);
}
