using Engine;

namespace Latchlight;

/// <summary>Pieces that change places. The rows say which piece stands in each place.</summary>
public abstract class _Template_PasswordClickChange : ViewTemplate
{
    protected readonly ClickButton[] passwordObj = null!;

    protected int[] m_answerValue { get; set; } = [];
    protected int[] startValue { get; set; } = [];
    protected string? gameInfoName { get; set; }
    protected string? moveSound { get; set; }

    protected override void Init() =>
        Win(0, Swap(passwordObj, PlacesOf(startValue), PlacesOf(m_answerValue), gameInfoName, moveSound, seconds: .8), Close());
}

/// <summary>Cups that a tap turns by a quarter.</summary>
public abstract class _Template_PasswordClickRotate : ViewTemplate
{
    const int Size = 4;

    protected readonly ClickButton[] cups = null!;

    protected int[] password { get; set; } = [];
    protected string? gameInfoName { get; set; }

    protected override void Init() => Win(0, Turns(cups, Size, password, clue: gameInfoName), Close());
}

/// <summary>Wheels that a tap moves on.</summary>
public abstract class _Template_PasswordClickSwitch : ViewTemplate
{
    protected readonly ClickButton[] clickPassword = null!;

    protected int[] m_answerValue { get; set; } = [];
    protected string? gameInfoName { get; set; }

    protected override void Init() => Win(0, Wheels(clickPassword, m_answerValue, clue: gameInfoName), Close());
}

/// <summary>Number keys and a display. The groups in each of its places are the signs of the keys.</summary>
public abstract class _Template_PasswordInput : ViewTemplate
{
    protected const double MendSeconds = .5;

    protected readonly ClickButtonLight[] numberClickButton = null!;
    protected readonly ClickButtonLight? backClickButton, trueClickButton;
    protected readonly SceneObject[] passwordPosition = null!;

    protected int[] answerPassword { get; set; } = [];

    protected override void Init() => Win(0, Keypad, Close());

    protected Lock Keypad =>
        Keys(numberClickButton, passwordPosition, answerPassword, sound: null).Wrong(null).Back(backClickButton).Clear(trueClickButton).JudgeAfter(MendSeconds);
}

/// <summary>The same, and a screen that comes on.</summary>
public abstract class _Template_PasswordInputSwitch : _Template_PasswordInput
{
    protected override void Init() => Win(0, Keypad, Sound("morlo_pinmuqidong"), Close());
}

/// <summary>Wheels in a row, pulled sideways.</summary>
public abstract class _Template_Password25DRotate : ViewTemplate
{
    protected readonly BaseButton[] clickBtn = null!;
    protected readonly SceneObject[] cubeObj = null!;

    protected int[] endDir { get; set; } = [];
    protected int dirNumber { get; set; } = 4;
    protected bool isUpDown { get; set; }
    protected float deltaMod { get; set; } = 4;
    protected string? gameInfoName { get; set; }

    protected override void Init()
    {
        var wheels = Dials(clickBtn, dirNumber, endDir, clue: gameInfoName, sound: "sarn_chilun0").Tick(360f / dirNumber).Look((wheel, angle) => cubeObj[wheel].Rotation = angle);
        Win(0, isUpDown ? wheels.Up(deltaMod) : wheels.Across(deltaMod));
    }
}

/// <summary>Dials that are turned round their middle.</summary>
public abstract class _Template_PasswordRotationRound : ViewTemplate
{
    protected readonly BaseButton[] clickBtns = null!;
    protected readonly SceneObject[] rotateObjs = null!;

    protected int passWordSize { get; set; } = 10;
    protected int[] endPassWord { get; set; } = [];
    protected string? passWordGameinfo { get; set; }

    protected override void Init() => Win(0, Dials(clickBtns, passWordSize, endPassWord, clue: passWordGameinfo, sound: "sarn_chilun0").Look((dial, angle) => rotateObjs[dial].Rotation = angle),
        Close());
}
