namespace Quenvar.Desktop;

/// <summary>The shader code of models and of the finished picture. Locations 0 to 4 are the corner's, 9 to 15 the instance's.</summary>
static class Shaders
{
    const string ModelInputs = """
        layout(location = 0) in vec3 position; layout(location = 2) in vec3 normal;
        layout(location = 3) in vec4 paint; layout(location = 4) in vec4 finish;
        layout(location = 9) in vec4 rowX; layout(location = 10) in vec4 rowY; layout(location = 11) in vec4 rowZ;
        layout(location = 12) in vec4 main0; layout(location = 13) in vec4 trim;
        layout(location = 14) in vec4 extra; layout(location = 15) in vec4 skin;
        uniform mat4 toPicture; uniform float lift; uniform mat4 toShadow; uniform vec3 eye; uniform vec3 sun; uniform vec4 fog;
        uniform vec3 sunlight; uniform vec3 sky; uniform vec3 equator; uniform vec3 ground;
        vec3 placed(vec4 v) { return vec3(dot(rowX, v), dot(rowY, v), dot(rowZ, v)); }

        """;

    /// <summary>Light as the picture shows it. Deeper and more colourful than life: pale floors would wash out all that stands on them.</summary>
    const string SeenLight = """
        uniform vec3 air;
        vec3 seen(vec3 light, float veil) {
            vec3 c = sqrt(light * 1.72 / (light + 0.9));
            c *= mix(vec3(1), c, 0.35);
            return mix(max(mix(vec3(dot(c, vec3(0.3, 0.59, 0.11))), c, 1.18), 0.0), air, veil);
        }

        """;

    public const string DepthVertex = ModelInputs + "void main() { gl_Position = toShadow * vec4(placed(vec4(position, 1)), 1); }";
    public const string NoPixel = "void main() {}";

    /// <summary>Takes over the depth of another target of the same size.</summary>
    public const string CopyDepthPixel = "uniform sampler2D from; void main() { gl_FragDepth = texelFetch(from, ivec2(gl_FragCoord.xy), 0).r; }";

    /// <summary>
    /// All light is computed at the corners, once for the sun's side of a shadow and once for the dark side; pixels only choose between the two.
    /// Colours are squared before they are lit and the root is taken at the end: close to real brightness, and cheap.
    /// What pixels need fills three vectors, the last number of each telling the place in the shadow map: a fourth one slows software renderers.
    /// </summary>
    public const string LitVertex = ModelInputs + SeenLight + """
        uniform vec3 halfway;
        out vec4 bright; out vec4 dark; out vec4 shine;
        void main() {
            vec3 at = placed(vec4(position, 1)), n = normalize(placed(vec4(normal, 0)));
            int dye = int(finish.z * 255.0 + 0.5);
            vec3 base = paint.rgb * (dye == 0 ? vec3(1) : dye == 1 ? main0.rgb : dye == 2 ? trim.rgb : dye == 3 ? extra.rgb : skin.rgb);
            base = mix(base * base, vec3(1), trim.a);
            float glow = max(finish.y, trim.a), rim = 1.0 - max(dot(n, normalize(eye - at)), 0.0), veil = clamp(dot(fog, vec4(at, 1)), 0.0, 1.0);
            rim *= rim * rim;
            vec3 ambient = mix(equator, n.y > 0.0 ? sky : ground, abs(n.y))
                * (1.0 - 0.25 * (1.0 - clamp(at.y * 1.5, 0.0, 1.0)) * (1.0 - max(n.y, 0.0)));
            vec3 shade = mix(base * ambient + rim * 0.16 * sky, base * 1.25, glow);
            vec3 inSun = (toShadow * vec4(at + n * lift, 1)).xyz * 0.5 + 0.5;
            bright = vec4(seen(shade + base * sunlight * (1.0 - glow) * max(dot(n, sun), 0.0), veil), inSun.x);
            dark = vec4(seen(shade, veil), inSun.y);
            shine = vec4(dot(n, halfway), finish.x * main0.a * step(0.0, dot(n, sun)), (paint.a + rim * (1.0 - paint.a)) * main0.a, inSun.z);
            gl_Position = toPicture * vec4(at, 1);
        }
        """;

    /// <summary>How values differ between the pixels of each square of four: drivers compute those together, so this is nearly free.</summary>
    const string Differences = """
        #extension GL_ARB_derivative_control : enable
        #ifdef GL_ARB_derivative_control
        #define ACROSS(value) dFdxFine(value)
        #define ALONG(value) dFdyFine(value)
        #else
        #define ACROSS(value) dFdx(value)
        #define ALONG(value) dFdy(value)
        #endif

        """;

    /// <summary>
    /// Finds out how much sun a pixel gets, by plain looks at the shadow map: on a software renderer eight are no dearer than two smoothed ones. The
    /// four pixels of a square share theirs, each looking in other directions than its neighbours. Edges are as soft as the map is coarse.
    /// </summary>
    const string Sunshine = """
        uniform sampler2D shadows;
        float reached(vec3 at, vec2 spot) { return step(at.z, texture(shadows, at.xy + spot).r); }
        float sunshine(vec3 at) {
            vec2 odd = step(0.5, fract(gl_FragCoord.xy * 0.5)), side = 0.5 - odd;
            bool isLevel = odd.x == odd.y; vec2 way = vec2(0.007, 0.00525) * side.y;
            float lit;
            if (SAMPLES > 8) {
                // A spiral on which the four pixels take turns. Its arm goes on by four golden angles for each look.
                vec2 arm = isLevel ? vec2(1.0, 0.0) : vec2(-0.737, 0.675); float past = isLevel ? 0.25 : 0.5; lit = 0.0;
                if (side.y < 0.0) { arm = mat2(0.087, -0.996, 0.996, 0.087) * arm; past += 0.5; }
                for (int i = 0; i < SAMPLES / 4; i++) {
                    lit += reached(at, arm * sqrt((float(i) + past - 0.125) / float(SAMPLES / 4)) * vec2(0.0038, 0.00285));
                    arm = mat2(-0.985, -0.174, 0.174, -0.985) * arm;
                }
                lit /= float(SAMPLES / 4);
            }
            else {
                lit = reached(at, (isLevel ? vec2(1.0, 0.2) : vec2(-0.2, 1.0)) * way);
                if (SAMPLES > 4) lit = (lit + reached(at, (isLevel ? vec2(0.3, 0.5) : vec2(-0.5, 0.3)) * way)) * 0.5;
            }
            lit += ACROSS(lit) * side.x;
            return lit + ALONG(lit) * side.y;
        }

        """;

    static string WithShadow(int samples) => $"{Differences}#define SAMPLES {samples}\n{Sunshine}";

    public static string LitPixel(int samples) => WithShadow(samples) + """
        in vec4 bright; in vec4 dark; in vec4 shine; out vec4 pixel;
        void main() {
            float lit = sunshine(vec3(bright.a, dark.a, shine.a)), gloss = max(shine.x, 0.0);
            gloss *= gloss; gloss *= gloss; gloss *= gloss; gloss *= gloss; gloss *= gloss * lit * shine.y;
            pixel = vec4(mix(dark.rgb, bright.rgb, lit) + gloss, shine.z + gloss);
        }
        """;

    /// <summary>Corners of paved ground: as <see cref="LitVertex"/>, but it faces up and its normals count slabs.</summary>
    public const string PavedVertex = ModelInputs + SeenLight + """
        out vec4 bright; out vec3 dark; out vec3 inSun; out vec2 slab; flat out float shift;
        void main() {
            int dye = int(finish.z * 255.0 + 0.5);
            vec3 at = placed(vec4(position, 1)), base = paint.rgb * (dye == 0 ? vec3(1) : dye == 1 ? main0.rgb : dye == 2 ? trim.rgb : extra.rgb);
            base *= base;
            float veil = clamp(dot(fog, vec4(at, 1)), 0.0, 1.0);
            bright = vec4(seen(base * (sky + sunlight * sun.y), veil), main0.a);
            dark = seen(base * sky, veil);
            inSun = (toShadow * vec4(at.x, at.y + 0.02, at.z, 1)).xyz * 0.5 + 0.5;
            gl_Position = toPicture * vec4(at, 1);
            slab = normal.xz;
            shift = normal.y;
        }
        """;

    /// <summary>Pixels of paved ground. Neighbouring slabs differ a little, and a joint is never thinner than a pixel.</summary>
    public static string PavedPixel(int samples) => WithShadow(samples) + """
        in vec4 bright; in vec3 dark; in vec3 inSun; in vec2 slab; flat in float shift; out vec4 pixel;
        void main() {
            vec2 at = vec2(slab.x, slab.y + floor(slab.x) * shift);
            vec2 from = abs(fract(at) - 0.5), pixels = 1.0 / max(fwidth(slab), 0.0001),
                joint = clamp((from - 0.482) * pixels + 0.5, 0.0, 1.0);
            float odd = fract(dot(floor(at), vec2(0.5)));
            vec3 tone = (1.0 - odd * vec3(0.04, 0.06, 0.06)) * (1.0 - max(joint.x, joint.y) * vec3(0.15, 0.17, 0.18));
            pixel = vec4(mix(dark, bright.rgb, sunshine(inSun)) * tone, bright.a);
        }
        """;

    /// <summary>
    /// Corners of painted things: as <see cref="LitVertex"/>, but colours come pixel by pixel, so corners only bring the light. Foam swells the
    /// model, dents push it in. Loops that run once or not at all are conditions: a software renderer would go both ways of a branch.
    /// </summary>
    public const string PaintedVertex = ModelInputs + """
        uniform sampler2D layer; uniform sampler2D grime; uniform vec3 size; uniform mat4 effects;
        uniform mat4 dents; uniform int dented; uniform int foamed; uniform vec3 halfway;
        out vec4 bright; out vec4 dark; out vec4 inSun; out vec3 shine; out vec4 own; out vec4 spot;
        void main() {
            vec3 form = position, way = normal; float hollow = 0.0;
            for (int i = 0; i < dented; i++) {
                vec3 off = (position - dents[i].xyz) * 2.2; float rest = max(1.0 - dot(off, off), 0.0) * dents[i].w;
                form -= normal * rest * max(1.0 - dot(off, off), 0.0); way -= off * rest * 8.0; hollow += rest;
            }
            vec2 place = position.xz / size.xz + 0.5;
            spot = vec4(place, (position.xz + clamp(position.xz * vec2(1.2, 0.6), -1.0, 1.0) * (size.y - position.y) * 0.8) * 0.42);
            for (int i = 0; i < foamed; i++) {
                vec2 inside = clamp(min(place, 1.0 - place) * 16.0, 0.0, 1.0);
                form += normal * (effects * textureLod(layer, place, 0.0)).y * inside.x * inside.y
                    * (0.05 + 0.16 * textureLod(grime, spot.zw, 0.0).g);
            }
            vec3 at = placed(vec4(form, 1)), n = normalize(placed(vec4(way, 0)));
            int dye = int(finish.z * 255.0 + 0.5);
            own = vec4(paint.rgb * (dye == 0 ? vec3(1) : dye == 1 ? main0.rgb : dye == 2 ? trim.rgb : dye == 3 ? extra.rgb : skin.rgb), dye == 1);
            float glow = max(finish.y, trim.a), rim = 1.0 - max(dot(n, normalize(eye - at)), 0.0);
            rim *= rim * rim;
            vec3 ambient = mix(equator, n.y > 0.0 ? sky : ground, abs(n.y))
                * (1.0 - 0.25 * (1.0 - clamp(at.y * 1.5, 0.0, 1.0)) * (1.0 - max(n.y, 0.0)));
            ambient = mix(ambient, vec3(1.25), glow) * (1.0 - clamp(hollow * 2.2, 0.0, 0.6));
            bright = vec4(ambient + sunlight * (1.0 - glow) * max(dot(n, sun) - max(hollow, 0.0), 0.0), clamp(dot(fog, vec4(at, 1)), 0.0, 1.0));
            dark = vec4(ambient, (paint.a + rim * (1.0 - paint.a)) * main0.a);
            inSun = vec4((toShadow * vec4(at + n * lift, 1)).xyz * 0.5 + 0.5, trim.a);
            gl_Position = toPicture * vec4(at, 1);
            shine = vec3(dot(n, halfway), finish.x * main0.a * step(0.0, dot(n, sun)), rim * (1.0 - glow));
        }
        """;

    /// <summary>Pixels of painted things. Grime shifts the edges between looks, so that they are crisp but never straight.</summary>
    public static string PaintedPixel(int samples) => WithShadow(samples) + SeenLight + """
        in vec4 bright; in vec4 dark; in vec4 inSun; in vec3 shine; in vec4 own; in vec4 spot; out vec4 pixel;
        uniform sampler2D layer; uniform sampler2D grime; uniform sampler2D pattern; uniform int printed; uniform float coarser;
        uniform mat4 veils; uniform mat4 effects; uniform vec2 shift; uniform vec3 below; uniform vec3 sky;
        float edge(float from, float steepness, float value) { return clamp((value - from) * steepness, 0.0, 1.0); }
        vec4 read(sampler2D from, vec2 at) {
            if (coarser == 0.0) return texture(from, at);
            vec2 cells = vec2(textureSize(from, 0)) / exp2(coarser);
            return texture(from, (floor(at * cells) + 0.5) / cells);
        }
        void main() {
            vec4 dirt = read(grime, spot.zw);
            vec4 look = clamp(read(layer, spot.xy + (dirt.ag - 0.5) * shift) * 2.0 - 0.5, 0.0, 1.0);
            look /= dot(look, vec4(1)) + 0.001;
            vec4 veil = veils * look, effect = effects * look;
            vec3 base = own.rgb;
            for (int i = 0; i < printed; i++) base *= mix(vec3(1), read(pattern, spot.xy).rgb, own.a);
            base = (base * (1.0 - veil.a) + veil.rgb) * (1.0 - 0.3 * effect.z);
            float mud = edge(1.0, 14.0, dirt.r + effect.x), worn = effect.w * 1.1 - 0.1 - dirt.r;
            base = mix(base, vec3(0.47, 0.33, 0.21) * (0.9 + 0.25 * dirt.g), mud * 0.92);
            base = mix(base * (1.0 - 0.35 * edge(-0.1, 10.0, worn)), below, edge(0.0, 33.0, worn));
            float foam = effect.y * (1.0 + 0.8 * dirt.g), white = edge(0.5, 8.0, foam);
            base = mix(base * (1.0 - 0.35 * edge(0.1, 2.5, foam)), mix(vec3(0.50, 0.68, 0.93), vec3(0.97, 0.98, 1.0), dirt.b), white);
            float lit = sunshine(inSun.xyz), gloss = clamp(shine.x + effect.z * (dirt.g - 0.5) * 0.25, 0.0, 1.0);
            gloss *= gloss; gloss *= gloss; gloss *= gloss; gloss *= gloss;
            gloss *= gloss * lit * (1.0 - white) * (1.0 - mud) * max(shine.y * (1.0 - veil.a), effect.z * 0.7);
            vec3 light = mix(base * base, vec3(1), inSun.w) * mix(dark.rgb, bright.rgb, lit) + shine.z * 0.16 * sky;
            pixel = vec4(seen(light, bright.a) + gloss, dark.a + gloss);
        }
        """;

    /// <summary>
    /// The soft darkness below things. Normal and finish tell the size of the footprint,
    /// how far its darkness reaches, the place in it and its corner.
    /// </summary>
    public const string ContactVertex = ModelInputs + """
        out vec4 within; flat out vec3 size; out float high;
        void main() {
            vec3 at = placed(vec4(position, 1));
            within = finish; size = normal; high = at.y;
            gl_Position = toPicture * vec4(at, 1);
        }
        """;

    public const string ContactPixel = """
        in vec4 within; flat in vec3 size; in float high; out vec4 pixel;
        void main() {
            vec2 over = abs(within.xz) - size.xz + within.w;
            float edge = length(max(over, 0.0)) + min(max(over.x, over.y), 0.0) - within.w;
            float dark = clamp(0.77 - edge / size.y * 0.77, 0.0, 1.0) * clamp(1.0 - high * 4.0, 0.0, 1.0);
            pixel = vec4(0.24, 0.20, 0.43, dark * dark * 0.42);
        }
        """;

    const string SquareInputs = """
        layout(location = 9) in vec4 a; layout(location = 10) in vec4 b; layout(location = 11) in vec4 c;
        layout(location = 12) in vec4 first; layout(location = 13) in vec4 second; layout(location = 14) in vec4 third;
        uniform mat4 toPicture; uniform mat4 toShadow; uniform vec3 right; uniform vec3 up;
        const vec2 corners[6] = vec2[](vec2(-1, -1), vec2(1, -1), vec2(1, 1), vec2(-1, -1), vec2(1, 1), vec2(-1, 1));

        """;

    /// <summary>
    /// A rounded plate on the floor. a: centre and turn; b: half width, half depth, corner, line; c: dash, fill, inset. Colours: plate, frame, fill.
    /// </summary>
    public const string MarkVertex = SquareInputs + """
        out vec2 at; out vec3 inSun; flat out vec4 form; flat out vec4 look; flat out vec4 plate; flat out vec4 frame; flat out vec4 fill;
        void main() {
            at = corners[gl_VertexID] * (b.xy + 0.05); form = b; look = c; plate = first; frame = second; fill = third;
            float co = cos(a.w), si = sin(a.w);
            vec4 place = vec4(a.x + at.x * co + at.y * si, a.y, a.z + at.y * co - at.x * si, 1);
            gl_Position = toPicture * place;
            inSun = (toShadow * (place + vec4(0, 0.02, 0, 0))).xyz * 0.5 + 0.5;
        }
        """;

    public static string MarkPixel(int samples) => WithShadow(samples) + """
        in vec2 at; in vec3 inSun; flat in vec4 form; flat in vec4 look; flat in vec4 plate; flat in vec4 frame; flat in vec4 fill; out vec4 pixel;
        float border(vec2 size, float corner) {
            vec2 over = abs(at) - size + corner;
            return length(max(over, 0.0)) + min(max(over.x, over.y), 0.0) - corner;
        }
        void main() {
            float soft = (fwidth(at.x) + fwidth(at.y)) * 0.75, inside = clamp(0.5 - border(form.xy, form.z) / soft, 0.0, 1.0);
            vec2 size = form.xy - look.z; float corner = max(form.z - look.z, 0.001), edge = border(size, corner);
            vec2 straight = size - corner, over = abs(at) - straight;
            float quarter = straight.x + corner * 1.5708 + straight.y;
            float along = over.x < 0.0 ? abs(at.x) : over.y < 0.0 ? quarter - abs(at.y) : straight.x + corner * atan(over.x, over.y);
            float gap = 0.0;
            if (look.x > 0.0) {
                float steps = max(round(quarter / look.x), 1.0), dash = quarter / steps;
                gap = max(abs(fract(along / dash + 0.5) - 0.5) * dash - dash * 0.3 + form.w * 0.5, 0.0);
            }
            float line = clamp(0.5 - (length(vec2(edge + form.w * 0.5, gap)) - form.w * 0.5) / soft, 0.0, 1.0);
            float full = clamp(((look.y * 2.0 - 1.0) * form.y - at.y) / soft + 0.5, 0.0, 1.0);
            vec4 base = mix(plate, fill, full);
            base.a *= inside;
            float over1 = line * frame.a, alpha = base.a + over1 * (1.0 - base.a);
            vec3 colour = mix(base.rgb, frame.rgb, base.a <= 0.0 ? 1.0 : over1);
            pixel = vec4(colour * mix(vec3(0.72, 0.72, 0.84), vec3(1), sunshine(inSun)), alpha);
        }
        """;

    /// <summary>A band along the floor. a: start and half width; b: end and offset; c: repeats.</summary>
    public const string LineVertex = SquareInputs + """
        out vec2 at; flat out float gap; flat out vec4 colour;
        void main() {
            vec2 corner = corners[gl_VertexID]; vec3 way = b.xyz - a.xyz; float size = max(length(way), 0.001);
            vec3 side = cross(vec3(0, 1, 0), way); side = length(side) < 0.001 ? right : normalize(side);
            at = vec2((corner.x * 0.5 + 0.5) * c.x - b.w, corner.y); gap = size / max(c.x, 0.001) / a.w; colour = first;
            gl_Position = toPicture * vec4(a.xyz + way * (corner.x * 0.5 + 0.5) + side * corner.y * a.w, 1);
        }
        """;

    public const string LinePixel = """
        in vec2 at; flat in float gap; flat in vec4 colour; out vec4 pixel;
        void main() {
            float along = (fract(at.x) - 0.5) * gap, across = abs(at.y), soft = (fwidth(at.x) * gap + fwidth(at.y)) * 0.75,
                edge = max(abs(along + across * 0.7 - 0.35) - 0.26, across - 0.86);
            pixel = vec4(colour.rgb, colour.a * clamp(0.5 - edge / soft, 0.0, 1.0));
        }
        """;

    /// <summary>A square that faces the camera. a: centre and half width; b: picture and turn.</summary>
    public const string SparkVertex = SquareInputs + """
        out vec2 at; flat out vec2 form; flat out vec4 colour;
        void main() {
            at = corners[gl_VertexID]; form = b.xy; colour = first;
            gl_Position = toPicture * vec4(a.xyz + (right * at.x + up * at.y) * a.w, 1);
        }
        """;

    public const string SparkPixel = """
        in vec2 at; flat in vec2 form; flat in vec4 colour; out vec4 pixel;
        vec4 puff(float r) { float a = clamp(2.0 - r * 2.0, 0.0, 1.0); return vec4(colour.rgb * (0.92 + 0.08 * at.y), a * a * (3.0 - 2.0 * a)); }
        vec4 bubble(float r) {
            float soft = fwidth(r), inside = clamp((0.96 - r) / soft, 0.0, 1.0), spot = clamp(1.6 - length(at - vec2(-0.38, 0.42)) * 7.0, 0.0, 1.0);
            return vec4(mix(colour.rgb, vec3(1), spot + r * r * 0.5), inside * (0.18 + 0.7 * pow(r, 5.0) + spot));
        }
        vec4 star(float r) {
            vec2 arm = abs(at);
            float ray = 0.5 - sqrt(arm.x * arm.y) * 2.6 - r * 0.5;
            return vec4(mix(colour.rgb, vec3(1), clamp(ray * 5.0, 0.0, 1.0)), max(clamp(ray * 20.0, 0.0, 1.0), 0.6 * pow(max(1.0 - r, 0.0), 2.0)));
        }
        vec4 coin() {
            float r = length(vec2(at.x / max(abs(cos(form.y)), 0.12), at.y)), soft = fwidth(r);
            float face = clamp((0.70 - r) / soft, 0.0, 1.0),
                stamp = clamp((0.16 - abs(at.x)) / soft, 0.0, 1.0) * clamp((0.42 - abs(at.y)) / soft, 0.0, 1.0);
            return vec4(colour.rgb * (0.80 + 0.28 * face - 0.24 * stamp), clamp((0.96 - r) / soft, 0.0, 1.0));
        }
        vec4 heart() {
            vec2 p = vec2(abs(at.x), at.y * 0.95 - 0.12); p.y -= sqrt(p.x) * 0.55;
            float r = length(p * vec2(1.05, 1.15)), soft = fwidth(r);
            return vec4(colour.rgb, clamp((0.80 - r) / soft, 0.0, 1.0));
        }
        vec4 drop() {
            float wide = at.y > -0.3 ? 0.5 * (1.0 - at.y) / 1.3 : 0.5,
                r = length(vec2(at.x / max(wide, 0.02), at.y > -0.3 ? 0.0 : (at.y + 0.3) * 2.0)), soft = fwidth(at.x) * 2.0;
            return vec4(mix(colour.rgb, vec3(1), clamp(1.0 - length(at - vec2(-0.14, -0.3)) * 5.0, 0.0, 1.0)), clamp((1.0 - r) / soft, 0.0, 1.0));
        }
        vec4 confetti() {
            float s = sin(form.y * 0.6), c = cos(form.y * 0.6);
            vec2 p = vec2(at.x * c - at.y * s, at.x * s + at.y * c) / vec2(0.65, 0.4 * max(abs(cos(form.y)), 0.15));
            return vec4(colour.rgb * (0.85 + 0.15 * cos(form.y)), clamp((1.0 - max(abs(p.x), abs(p.y))) / (fwidth(p.x) + fwidth(p.y)), 0.0, 1.0));
        }
        vec4 bat() {
            float x = abs(at.x), y = at.y + x * 0.45 * sin(form.y * 2.0), soft = fwidth(y) * 1.5;
            float wing = min(min(0.16 + 0.5 * x - 0.5 * x * x - y, y + 0.32 - 0.34 * x - 0.2 * abs(sin(x * 5.2))), 0.96 - x);
            float body = 0.2 - length(vec2(x, (y + 0.02) * 0.55)), ear = min(0.06 - abs(x - 0.1) + (0.36 - y) * 0.3, 0.5 - y) - max(0.2 - y, 0.0);
            return vec4(colour.rgb, clamp(max(max(wing, body), ear) / soft, 0.0, 1.0));
        }
        void main() {
            float r = length(at); int kind = int(form.x + 0.5);
            pixel = kind == 0 ? puff(r) : kind == 1 ? bubble(r) : kind == 2 ? star(r) : kind == 3 ? coin()
                : kind == 4 ? heart() : kind == 5 ? drop() : kind == 6 ? confetti() : bat();
            pixel.a *= colour.a;
        }
        """;

    /// <summary>One triangle that covers the whole picture.</summary>
    public const string WholeVertex = """
        out vec2 at;
        void main() { at = vec2(gl_VertexID == 1 ? 2 : 0, gl_VertexID == 2 ? 2 : 0); gl_Position = vec4(at * 2.0 - 1.0, 0, 1); }
        """;

    /// <summary>
    /// Mixes each pixel with its neighbour across an edge. Two of its four neighbours are read; the other two belong to its own square of four
    /// pixels. A picture as large as the window is read pixel by pixel, which is the fastest; any other one smoothly.
    /// </summary>
    public static string SmoothPixel(bool isScaled) => Differences
        + "#define LOOK(off) "
        + (isScaled ? "texture(picture, at * (1.0 + vec2(off) / gl_FragCoord.xy))" : "texelFetch(picture, here + off, 0)")
        + ".rgb\n" + """
        in vec2 at; out vec4 pixel; uniform sampler2D picture;
        float light(vec3 c) { return dot(c, vec3(0.3, 0.6, 0.1)); }
        void main() {
            ivec2 here = clamp(ivec2(gl_FragCoord.xy), ivec2(1), textureSize(picture, 0) - 2);
            vec2 odd = step(0.5, fract(gl_FragCoord.xy * 0.5)), inwards = (1.0 - 2.0 * odd) * vec2(ACROSS(odd.x), ALONG(odd.y));
            vec3 m = LOOK(ivec2(0)), e = LOOK(ivec2(-inwards.x, 0)) - m, n = LOOK(ivec2(0, -inwards.y)) - m;
        #ifdef GL_ARB_derivative_control
            vec3 w = ACROSS(m) * inwards.x, s = ALONG(m) * inwards.y;
        #else
            vec3 w = LOOK(ivec2(inwards.x, 0)) - m, s = LOOK(ivec2(0, inwards.y)) - m;
        #endif
            float le = light(e), lw = light(w), ln = light(n), ls = light(s);
            float range = max(0.0, max(max(ln, ls), max(le, lw))) - min(0.0, min(min(ln, ls), min(le, lw)));
            vec3 side = abs(ln + ls) > abs(le + lw) ? (abs(ln) > abs(ls) ? n : s) : (abs(le) > abs(lw) ? e : w);
            float share = range < 0.04 ? 0.0 : min(abs(ln + ls + le + lw) * 0.19 / range, 0.5);
            pixel = vec4(m + side * share, 1);
        }
        """;
}
