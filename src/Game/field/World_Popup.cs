namespace Game;

/// <summary>The five maps: which ones have gone, where the player is, and who bars the way to the others.</summary>
public class World_Popup : UI_Popup
{
    public enum Buttons { World1Btn, World2Btn, World3Btn, World4Btn, World5Btn, BGExitBtn }
    public enum Images { TouchGuard }

    static readonly string[] _worldNameTextKeys = ["world_name_1", "world_name_2", "world_name_3", "world_name_4", "world_name_5"];
    static readonly (int From, int To)[] _recommendedLevels = [(3, 40), (30, 100), (80, 160), (140, 220), (210, 300)];
    static readonly Color _current = Tones.Good, _faded = new(0.86f, 0.84f, 0.81f);

    static int Level => Me.Map.GetSafeLevel();

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var i = 0; i < Define.MapMaxLevel; i++)
        {
            var world = i;
            var button = GetButton(Buttons.World1Btn + world);
            var (name, recommended) = (button.Object.Child(0)!.Get<Label>()!, button.Object.Child(1)!.Get<Label>()!);
            name.SayWords($"{world + 1}. {Words.GetText(_worldNameTextKeys[world])}");
            var (from, to) = _recommendedLevels[world];
            recommended.SayWords($"{Words.GetText("recommended_level")}{Words.Colon}{Words.Embed($"{from} {Words.To} {to}")}");
            button.AddButtonEvent(() => Choose(world));
            button.Colors = button.Colors.SetNormalColor(world == Level ? Color.White : _faded);
            if (world == Level) recommended.Color = _current;
        }
    }

    /// <summary>Nobody goes back, and the way on leads past the ruler of the map before.</summary>
    void Choose(int world)
    {
        if (world == Level) Exit();
        else if (world < Level) UI.ShowToast($"{Words.GetText(_worldNameTextKeys[world])} {Words.GetText("is_extinct")}");
        else UI.ShowToast($"{Words.GetText($"world_button_{world}")}\n{Words.GetText(Define.BossNameKeys[world - 1])}");
    }
}
