using System.Numerics;

/// <summary>A man as small as a thumb. The finger carries him from place to place, a short tap sends him to work where he stands.</summary>
sealed class LittleFisherman
{
    const float Reach = 150;            // so near to a place he is set down there
    const int Carried = 4;              // his look in the air

    readonly BaseButton man;
    readonly SceneObject[] spots, rings, looks, thoughts;
    readonly Action<int> keep;
    readonly Action look;
    readonly Touch hand;
    bool isCarried;

    /// <param name="spots">Where he can stand. He lands on the first and never goes back there.</param>
    /// <param name="rings">Shine on the other places while he is in the air.</param>
    /// <param name="looks">His pictures: one for each place, then the one in the air.</param>
    /// <param name="thoughts">What he lacks.</param>
    /// <param name="keep">Called when he has come to another place.</param>
    /// <param name="look">Shows him as he stands there.</param>
    public LittleFisherman(BaseButton man, SceneObject[] spots, SceneObject[] rings, SceneObject[] looks, SceneObject[] thoughts, Action<int> keep, Action look, Action tap)
    {
        (this.man, this.spots, this.rings, this.looks, this.thoughts, this.keep, this.look) = (man, spots, rings, looks, thoughts, keep, look);
        hand = new(man, take: () => isCarried = false, pull: Follow, drop: LetGo, tap: tap);
    }

    public int Place { get; private set; }

    public void Stand(int place)
    {
        Place = place;
        man.Position = spots[place].Position;
        rings.Only(-1);
        look();
    }

    /// <summary>The man is there at once, with a hop.</summary>
    public void Go(int place)
    {
        if (place != Place)
        {
            Stand(place);
            keep(place);
        }
        Think();
    }

    public void Think()
    {
        Muse();
        man.StopTweens();
        man.Hop(0);
    }

    /// <summary>The press was for his work: it does not lift him.</summary>
    public void Rest() => hand.Lose();

    void Follow()
    {
        if (!isCarried)
        {
            if (hand.IsTap) return;
            isCarried = true;
            AudioManager.instance.PlayNewSound("hm.up51");
            looks.Only(Carried);
            thoughts.Only(-1);
            foreach (var ring in rings) ring.Active = true;
            man.Raise();
        }
        hand.Carry(new(60, 130, 1220, 700));
    }

    void LetGo()
    {
        if (!isCarried) return;
        isCarried = false;
        man.Raise(false);
        int nearest = Enumerable.Range(1, spots.Length - 1).MinBy(spot => Vector2.Distance(spots[spot].Position, man.Position));
        bool isNear = Vector2.Distance(spots[nearest].Position, man.Position) <= Reach;
        Stand(isNear ? nearest : Place);
        if (isNear) keep(nearest);
        Muse();
    }

    /// <summary>A thought is heard when he has one, but for that of where to go.</summary>
    void Muse()
    {
        if (thoughts.Skip(1).Any(thought => thought.Active)) AudioManager.instance.PlayNewSound("pvr_sixiangqipao");
    }
}
